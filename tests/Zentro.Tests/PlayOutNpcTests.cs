/*
 * Tests what the computer players know and how well they play. An `ActionRecorder` follows a real
 * board and must be given each move after the board has taken it; from both, a `DeterminedBoard`
 * fills in the hidden cards as one player might imagine them. The tests compare such samples and
 * the recorder's estimates with the real table, check that moves on a sample can be undone, and
 * let `PlayOutNpc` play against random movers.
 */
using Game.Zentro;
using GameScene;
using GameScene.Zentro;
using VelkCore.Random;
using static Game.Zentro.Company;

namespace Ludaro.Zentro.Tests;

public sealed class PlayOutNpcTests
{
    /// <summary>
    /// The fixed seed makes runs repeatable. xUnit creates a new instance for each test, so no test
    /// shifts the random numbers of another.
    /// </summary>
    private readonly SystemRandom random = new(new Random(1));

    /// <summary>
    /// All through some rounds: every sample agrees with what can be seen, with the player's own hand and with the number of all other cards,
    /// and it goes on as the real table does.
    /// </summary>
    [Fact]
    public void WhatAComputerImaginesAgreesWithWhatItSaw()
    {
        for (var seed = 1; seed < 6; seed++)
        {
            // Odd seeds give four players and even ones three.
            var board = BoardTests.Begin(3 + seed % 2, seed: seed);
            var recorder = new ActionRecorder(board);
            while (board.InPlay)
            {
                foreach (var player in board.Players)
                {
                    // A sample is drawn for each player before each move, so both phases of a turn
                    // are covered, also from the view of those not on turn.
                    var sample = new DeterminedBoard(player.Id, board, recorder, random);
                    Assert.Equal(Cards.Of(player.Hands), sample.HandOf(player.Id.Value));
                    Assert.Equal(board.Players.Select(other => other.Hands.Count), board.Players.Select(other => sample.HandOf(other.Id.Value).Count()));
                    Assert.Equal(board.Pile.Count, sample.Pile.Length);
                    TakesBackEverything(sample);
                }
                var move = QuickActionNpc.ListMoves(board.TurnPlayer, board).ToArray().Sample(random);
                InGameFlow.Take(board, move);
                recorder.Apply(board, move);
            }
        }
    }

    [Fact]
    public void ACardFromTheMarketIsKnownInAHandUntilItIsPlayed()
    {
        var board = BoardTests.Begin(3);
        var (recorder, first) = (new ActionRecorder(board), board.TurnPlayer);
        Assert.Equal(Cards.Deck, recorder.Estimate().UnrevealedSet);
        // Without their own three cards, 42 of 45 are unknown to the player. Six of these are in
        // the two other hands, which leaves 36: the pile of 33 and the three put aside.
        Assert.Equal(36, recorder.Estimate(first, board.PlayerOf(first).Hands).UnrevealedSet.Count() - 6);
        for (var turn = 0; turn < 3; turn++)
        {
            Do(new InputDrawCardFromPile(board.TurnPlayer));
            Do(new InputPutCardToMarket(board.TurnPlayer, board.PlayerOf(board.TurnPlayer).Hands[0].Id));
        }
        var taken = board.Market[0].Card;
        Do(new InputTakeCardFromMarket(first, taken.Id));
        var before = recorder.Estimate();
        // `default` marks a card nobody has seen. The first player still has three of those, and
        // the card taken openly is known by its company.
        Assert.Equal([default, default, default, Cards.One(taken.Company)], before.Hands[first.Value]);
        Do(new InputPutCardToEstablished(first, taken.Id));
        // The card was already known in the hand, so putting it down reveals nothing new.
        Assert.Equal(before.UnrevealedSet, recorder.Estimate().UnrevealedSet);
        Assert.Equal([default, default, default], recorder.Estimate().Hands[first.Value]);

        void Do(IGameInputEvent move)
        {
            InGameFlow.Take(board, move);
            recorder.Apply(board, move);
        }
    }

    [Fact]
    public void AnUnknownCardIsMostLikelyWhatThereIsMostOf()
    {
        var cards = Cards.Sum([.. Enumerable.Repeat(Cards.One(PelicanCider), 4), .. Enumerable.Repeat(Cards.One(BadgerToys), 6)]);
        // Four of ten cards are PelicanCider and six BadgerToys, so the average card is 0.4 of one
        // and 0.6 of the other.
        Assert.Equal(Cards.Part(PelicanCider, 0.4f) + Cards.Part(BadgerToys, 0.6f), cards.Average());
    }

    [Fact]
    public void AComputerHasMoreCoinsThanThoseWhoGuess()
    {
        var (own, others) = (0, 0);
        for (var game = 1; game <= 12; game++)
        {
            var board = BoardTests.Begin(4, seed: game);
            var recorder = new ActionRecorder(board);
            while (board.InPlay)
            {
                var player = board.TurnPlayer;
                // The thinking computer changes seats with `game % 4`, so over twelve games it has
                // each seat three times and gains nothing from its place. `Last` takes the final
                // move that `Think` yields.
                var move = player.Value == game % 4
                    ? PlayOutNpc.Think(board, recorder, player).Last()
                    : QuickActionNpc.ListMoves(player, board).ToArray().Sample(random);
                InGameFlow.Take(board, move);
                recorder.Apply(board, move);
            }
            // Payday must come before the scores are read, or the coins for shares would be
            // missing.
            board.CalculatePoint();
            own += board.Players[game % 4].CalcScore();
            others += board.Players.Sum(player => player.CalcScore()) - board.Players[game % 4].CalcScore();
        }
        // `others / 3` is the whole-number average of one opponent over all games; the computer
        // must have more than one and a half times that.
        Assert.True(own > others / 3 * 1.5, $"{own}, the others {others / 3}");
    }

    private void TakesBackEverything(DeterminedBoard board)
    {
        var (before, moves) = (Describe(board), 0);
        // Makes up to seven moves, fewer if the sample finishes first. `moves` keeps the number
        // made, so exactly as many are undone.
        for (; moves < 7 && !board.Finish; moves++)
            board.Move(PlayOutNpc.ListAvailableMoves(board).Sample(random));
        for (; moves > 0; moves--)
            board.Undo();
        Assert.Equal(before, Describe(board));
    }

    /// <summary>
    /// The market is sorted, so undoing may bring its entries back in another order; the other
    /// lists must match in order too.
    /// </summary>
    private static string Describe(DeterminedBoard board) => string.Join(' ', [
        board.TurnPlayer, board.Phase, board.LastTakenCard, board.PileIndex, .. board.HiddenHands, .. board.PublicHands, .. board.Chips,
        .. board.Established, .. board.Monopoly, .. board.Market.Order()]);
}
