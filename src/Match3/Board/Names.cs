// The two kinds of things that nearly every file of the board speaks of.
global using ElementType = MatchGame.GameElementBase.ElementType;
global using SuperElementType = MatchGame.GameElementSuper.SuperElementType;
