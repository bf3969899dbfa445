"""Skins, hair, cloth and eyes of the people, for their portraits and for the small figures that walk through the town."""
# line, shade, base, light
SKIN = dict(fair=('#8c3d30', '#f0a07e', '#ffd2ae', '#ffe9d2'), tan=('#7a3524', '#d98a5e', '#f2b486', '#ffd4ac'), brown=('#4c2018', '#9c5a3c', '#c4805a', '#e0a67e'),
            dark=('#33141a', '#6a3a30', '#8f5844', '#b47c62'), green=('#1d4a34', '#5aa05c', '#9cd07c', '#d0f0a4'))
HAIR = dict(ginger=('#5c1d18', '#a33c1e', '#dd6a2c', '#ff9e50', '#ffd795'), blond=('#6a3d12', '#c07a1c', '#f0b83c', '#ffde7a', '#fff6c8'), brown=('#33160f', '#5c2c1c', '#8a4a2c', '#b8744a', '#e8b48a'),
            black=('#140d26', '#241a40', '#3c2e60', '#64528c', '#a898cc'), white=('#5d5a86', '#a9add4', '#e6e9fa', '#ffffff', '#ffffff'), grey=('#3f3c5e', '#75729a', '#a8a6c8', '#d4d3ea', '#ffffff'),
            teal=('#0f3f4c', '#1a7a80', '#35b0a4', '#84e4cc', '#e0fff4'), pink=('#6a1a4c', '#c0407c', '#f47cac', '#ffb8d0', '#fff0f6'), blue=('#14306f', '#2458b8', '#4a94f0', '#94d0ff', '#e8faff'))
CLOTH = dict(teal=('#0f3f4c', '#176070', '#2a9490', '#4cc0b0', '#d0fff0'), violet=('#2a1050', '#4a2384', '#7a40b4', '#b07ae0', '#ecd8ff'), red=('#5c0f2b', '#98143c', '#d83450', '#ff7f78', '#ffe0d0'),
             blue=('#14245c', '#2444a0', '#3c74d8', '#7cb4ff', '#e0f4ff'), green=('#143f28', '#1f7040', '#48a850', '#94dc6c', '#f0ffc8'), gold=('#6b2f0c', '#b5601a', '#f0a02a', '#ffd766', '#fffbd2'),
             brown=('#3c1c10', '#6c3a20', '#a0643a', '#d09a64', '#f8dcb0'), white=('#4c4a7c', '#b0b0d8', '#eeeefa', '#ffffff', '#ffffff'), night=('#140b30', '#251a54', '#453484', '#7a68c0', '#ccc0f8'),
             rose=('#6a1a4c', '#b03c7c', '#ec78ac', '#ffb4d0', '#fff0f6'), orange=('#6a2408', '#b8481a', '#f07c2c', '#ffb468', '#fff0c8'))
IRIS = dict(green=('#123f3c', '#1f8a6a', '#8fe8a8'), blue=('#1a2c66', '#2f6fd0', '#9fdcff'), brown=('#3a1c14', '#8a4a24', '#e0a060'), violet=('#33186c', '#7a44c8', '#d8b0ff'), gold=('#5c340c', '#c8841c', '#ffe07a'))
