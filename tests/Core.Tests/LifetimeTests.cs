/*
 * Checks when things end that are bound to a newer element or to the scene, and how a system
 * language is mapped to one that ships. Each test works on state that is static or belongs to a
 * program of its own.
 */
using R3;
using VelkCore;

namespace Ludaro.Core.Tests;

public sealed class LifetimeTests
{
    [Fact]
    public void TheLatestElementCancelsTheTaskOfTheOneBefore()
    {
        using var program = new TestProgram();
        var source = new Subject<int>();
        var tokens = new List<CancellationToken>();
        program.Host.Loop.Do(() =>
        {
            var subscription = source.SubscribeToTask((_, token) =>
            {
                tokens.Add(token);
                return Task.CompletedTask;
            });
            source.OnNext(1);
            source.OnNext(2);
            // The second element cancels the first token even though the first task was already
            // complete; the second token lives until the subscription is disposed.
            Assert.Equal([true, false], tokens.Select(token => token.IsCancellationRequested));
            subscription.Dispose();
            Assert.True(tokens[1].IsCancellationRequested);
        });
    }

    [Fact]
    public void WhatBelongsToTheSceneEndsWithIt()
    {
        using var program = new TestProgram();
        VelkCore.Core.SceneRoot = new("Scene", program.Scene.Root);
        var ended = new List<string>();
        Disposable.Create(() => ended.Add("scene")).AddTo(Lifespan.Scene);
        Disposable.Create(() => ended.Add("program")).AddTo(Lifespan.Application);
        VelkCore.Core.SceneRoot.Destroy();
        program.Frames();
        Assert.Equal(["scene"], ended);
    }

    [Fact]
    public void ALanguageThatDoesNotShipIsReplacedByTheDefault()
    {
        VelkCore.Core.InitializeOnLoadMethodSettings(new("", "", Language.English, [new(Language.Japanese, ""), new(Language.English, "")]));
        // Only Japanese and English ship, with English as the default, so Chinese and Unknown both
        // become English.
        Assert.Equal(
            [Language.Japanese, Language.English, Language.English],
            new[] { Engine.SystemLanguage.Japanese, Engine.SystemLanguage.Chinese, Engine.SystemLanguage.Unknown }
                .Select(VelkCore.Core.GetLanguage));
        // The settings are static, so the test doesn't leave its own behind.
        VelkCore.Core.InitializeOnLoadMethodSettings();
    }
}
