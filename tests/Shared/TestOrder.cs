using System.Security.Cryptography;
using System.Text;
using Xunit.Sdk;
using Xunit.v3;

[assembly: TestCollectionOrderer(typeof(Quarrowfall.Tests.TestOrder))]
[assembly: TestMethodOrderer(typeof(Quarrowfall.Tests.TestOrder))]
[assembly: TestCaseOrderer(typeof(Quarrowfall.Tests.TestOrder))]

namespace Quarrowfall.Tests;

/// <summary>
/// Tests that disturb each other show it in some orders only. Theirs is the same on every machine and in every folder; the variable
/// QUARROWFALL_TEST_ORDER asks for another one, and for the same again: any word will do.
/// </summary>
public sealed class TestOrder : ITestCollectionOrderer, ITestMethodOrderer, ITestCaseOrderer
{
    private static readonly string Word = Environment.GetEnvironmentVariable("QUARROWFALL_TEST_ORDER") ?? "";

    // The number behind a collection's name is another one in each folder.
    public IReadOnlyCollection<T> OrderTestCollections<T>(IReadOnlyCollection<T> collections) where T : ITestCollection =>
        Order(collections, static collection => collection.TestCollectionDisplayName.Split(" (id:")[0]);

    public IReadOnlyCollection<T?> OrderTestMethods<T>(IReadOnlyCollection<T?> methods) where T : ITestMethod =>
        Order(methods, static method => method?.MethodName ?? "");

    public IReadOnlyCollection<T> OrderTestCases<T>(IReadOnlyCollection<T> cases) where T : ITestCase =>
        Order(cases, static test => test.TestCaseDisplayName);

    private static T[] Order<T>(IEnumerable<T> tests, Func<T, string> name) =>
        [.. tests.OrderBy(test => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{Word} {name(test)}")), 0, 8), StringComparer.Ordinal)];
}
