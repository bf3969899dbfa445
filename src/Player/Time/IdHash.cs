namespace Game;

/// <summary>The number under which saves and the server file what belongs to an id. It must never change.</summary>
public static class IdHash
{
    public static int Of(string id)
    {
        uint even = 5381, odd = 5381;
        int end = id.IndexOf('\0');
        for (int i = 0; i < (end < 0 ? id.Length : end); i++)
        {
            ref uint half = ref i % 2 == 0 ? ref even : ref odd;
            half = half * 33 ^ id[i];
        }
        return (int)(even + odd * 1566083941);
    }
}
