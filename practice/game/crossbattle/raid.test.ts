/*
 * Plays the raids from the client's side in faked time: requests go through the lobby and fight
 * features, and the checks read the answers, the hall and the player's goods. enter() sets up a
 * game, and waitFor() gives the simulated lords time to act. Where a test needs a daily limit or
 * earlier progress, it writes the notes of raidProgress directly instead of playing up to them.
 */
import { play } from '@test/playFeatures';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { RaidBattle, TeamLimit } from '@/core/enum/CrossBattleEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { MOST_ASSISTS, PRICE_OF_ATTACKS, PRICE_OF_INSPIRING } from '@/rules/raid';
import { Battlefield } from '../../battle/Battlefield';
import { feature, type Service } from '../feature';
import { RaidHall } from './RaidHall';
import raid from './raid.feature';
import raidFight from './raidFight.feature';
import { noteAssist, noteAttack, noteBeaten } from './raidProgress';

// Date is faked along with setTimeout, since the lobby measures its pauses with Date.now().
beforeEach(() => vi.useFakeTimers({ toFake: ['Date', 'setTimeout'] }));
afterEach(() => vi.useRealTimers());

function enter() {
  let service: Service | undefined;
  // This feature does nothing but keep the service, which is needed to find the hall.
  const look = feature((_, seen) => {
    service = seen;
  });
  const game = play([raid, raidFight, look], true);
  if (!service) throw new Error('nobody plays');
  const hall = RaidHall.of(service);
  const team = () => hall.teamOf(game.player);
  /** Lets time pass, with requests of the player's client, until a condition is true. */
  const waitFor = (isSo: () => unknown) => {
    // At most ten simulated minutes pass. Each request refreshes the member's seenAt and calls the
    // hall's live(). The condition is tested once more after the loop, so running out of time
    // fails the test.
    for (let second = 0; second < 600 && !isSo(); second++) {
      vi.advanceTimersByTime(1000);
      game.ask(Protocol.C_2_S_KEEP_ALIVE, {});
    }
    expect(isSo()).toBeTruthy();
  };
  game.ask(Protocol.C_2_S_CROSSBATTLE_ENTERBATTLE_REQ, { battleID: RaidBattle.SHAN_YUE });
  const gold = () => game.player.goods.get(Kind.GOLD);
  return { ...game, hall, team, waitFor, gold };
}

test('lords fill the team of a player, get ready, bring their generals and fight under his command', () => {
  const { ask, team, waitFor, gold, player } = enter();
  ask(Protocol.C_2_S_CROSSBATTLE_CREATETEAM_REQ, { limit: TeamLimit.NO_LIMIT });
  const fight = () =>
    ask(Protocol.C_2_S_CROSSBATTLE_FIGHTUI_REQ, {}).get(Protocol.S_2_C_CROSSBATTLE_FIGHTUI_ACK);
  // Refused, as the team is not yet full of ready members.
  expect(fight()).not.toEqual({ err_code: 0 });
  const urged = ask(Protocol.C_2_S_CROSSBATTLE_ASKMEMBERREADY_REQ, {});
  // The leader who urges the others gets no notice himself.
  expect(urged.get(Protocol.S_2_C_CROSSBATTLE_ASKMEMBERREADY_NTF)).toBeUndefined();
  waitFor(() => team()?.isFull && team()?.lords.every(({ isReady }) => isReady));
  expect(fight()).toEqual({ err_code: 0 });

  ask(Protocol.C_2_S_CROSSBATTLE_SELECTGENERAL_REQ, { generalId: player.generals[0].id });
  waitFor(() => team()?.members.every(({ general }) => general));
  const start = () =>
    ask(Protocol.C_2_S_CROSSBATTLE_STARTFIGHT_REQ, {}).get(
      Protocol.S_2_C_CROSSBATTLE_BATTLERESULT_NTF,
    );
  // All generals are chosen but none has a place yet, so the attack is refused.
  expect(start()).toBeUndefined();
  ask(Protocol.C_2_S_CROSSBATTLE_QUICKONFORMATION_REQ, {});
  const before = gold();
  ask(Protocol.C_2_S_CROSSBATTLE_INSPIRE_REQ, {});
  ask(Protocol.C_2_S_CROSSBATTLE_INSPIRE_REQ, {});
  // The second request is refused before payment, because the member is already among the
  // inspired.
  expect(before - gold()).toBe(PRICE_OF_INSPIRING);
  // A member who returns after a lost link finds everything unchanged.
  const told = ask(Protocol.C_2_S_CROSSBATTLE_RECONNECT_REQ, {});
  const [seat] = [...(team()?.inspired ?? [])].map((member) => member.seat);
  expect(told.get(Protocol.S_2_C_CROSSBATTLE_INSPIRE_NTF)).toMatchObject({ playerIndexs: [seat] });
  expect(told.get(Protocol.S_2_C_CROSSBATTLE_GENERAL_NTF)).toMatchObject({
    formationId: team()?.formationId,
  });
  // Target 0 has fallen, so bit 0 makes the mask 1, and the search for the next target ends at
  // index 1.
  expect(start()).toMatchObject({ isWin: 1, mark: 0, nextMark: 1, npcId: 1 });
  expect(team()).toMatchObject({ beaten: 1, mark: 1 });
});

test('a lord who leads begins by himself, and waits for the general of a player', () => {
  const { ask, hall, team, waitFor, player } = enter();
  // The player has opened no team himself, so this one is led by a lord.
  const open = hall.openTeams(RaidBattle.SHAN_YUE).find(({ limit }) => limit === 0);
  ask(Protocol.C_2_S_CROSSBATTLE_JOINTEAM_REQ, { teamId: open?.id ?? 0 });
  expect(team()).toBe(open);
  ask(Protocol.C_2_S_CROSSBATTLE_READY_REQ, { isReady: 1 });
  waitFor(() => team()?.isFighting);
  ask(Protocol.C_2_S_CROSSBATTLE_SELECTGENERAL_REQ, { generalId: player.generals[0].id });
  // A new team starts with mask 0, so its first victory makes it positive. A continued team that
  // has beaten target 0 starts at 1 and must get past that.
  waitFor(() => (team()?.beaten ?? 0) > (open?.isContinued ? 1 : 0));
});

test('who has helped too often today wins nothing more, and his report promises nothing', () => {
  const { ask, team, waitFor, player } = enter();
  // The spy lets the real fight run and keeps its arguments, from which the promised rewards are
  // read.
  const fight = vi.spyOn(Battlefield.prototype, 'fight');
  // Marks the first ten targets as beaten by the player, so that victories over them count as
  // helping.
  for (let index = 0; index < 10; index++) noteBeaten(player, RaidBattle.SHAN_YUE, index);
  ask(Protocol.C_2_S_CROSSBATTLE_CREATETEAM_REQ, { limit: TeamLimit.NO_LIMIT });
  waitFor(() => team()?.isFull && team()?.lords.every(({ isReady }) => isReady));
  ask(Protocol.C_2_S_CROSSBATTLE_FIGHTUI_REQ, {});
  ask(Protocol.C_2_S_CROSSBATTLE_SELECTGENERAL_REQ, { generalId: player.generals[0].id });
  waitFor(() => team()?.members.every(({ general }) => general));
  ask(Protocol.C_2_S_CROSSBATTLE_QUICKONFORMATION_REQ, {});
  const spoils = () => {
    const told = ask(Protocol.C_2_S_CROSSBATTLE_STARTFIGHT_REQ, {});
    // The last call belongs to the player's own report: attack() fights once for the result and
    // then once for each member with a service, which the lords lack.
    const seen = fight.mock.lastCall?.[2]?.rewards?.(BattleResultEnum.WIN) ?? [];
    expect(told.get(Protocol.S_2_C_CROSSBATTLE_BATTLERESULT_NTF)).toMatchObject({
      isWin: 1,
      rewardItems: { length: seen.length },
    });
    return seen.length;
  };
  expect(spoils()).toBeGreaterThan(0);
  // The victory above was noted as the first help, so the loop starts at 1 and brings the number
  // to exactly MOST_ASSISTS.
  for (let help = 1; help < MOST_ASSISTS; help++) noteAssist(player);
  expect(spoils()).toBe(0);
});

test('attacks are sold once a day, to whoever lacks some and has the gold for them', () => {
  const { ask, gold, player } = enter();
  const buy = () => {
    const before = gold();
    ask(Protocol.C_2_S_CROSSBATTLE_BUY_REQ, {});
    return before - gold();
  };
  const wealth = gold();
  // No attack has been used yet, so there is nothing to renew.
  expect(buy()).toBe(0);
  noteAttack(player, RaidBattle.SHAN_YUE, 1);
  // Leaves exactly 1 gold, too little for the price.
  player.goods.add(Kind.GOLD, 1 - wealth);
  expect(buy()).toBe(0);
  player.goods.add(Kind.GOLD, wealth);
  // The calls run from left to right: the first pays, and the second is refused on the same day.
  expect([buy(), buy()]).toEqual([PRICE_OF_ATTACKS, 0]);
});
