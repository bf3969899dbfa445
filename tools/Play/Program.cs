Console.WriteLine("The commands come with the next commit.");
