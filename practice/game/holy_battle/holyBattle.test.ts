/*
 * Checks the prices, refusals, rewards and daily renewal of the holy battle on a veteran account.
 * Fights are replaced by a stub whose outcome is the shared `result`, so a test decides who wins
 * by setting it before an attack. Most checks ask the feature directly through `visit`; the last
 * test goes through the client's connection and cache to see what survives a lost link.
 */
import { joinPractice } from '@test/joinPractice';
import { play } from '@test/playFeatures';
import { beforeEach, expect, test, vi } from 'vitest';
import { HolyBattle } from '@/cache/HolyBattle';
import { BattleFailedEnum, BattleResultEnum } from '@/core/enum/BattleEnum';
import { EHolyBattleGuardType as Type } from '@/core/enum/EventBattleEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { fillStaticData } from '@/static_data/fillStaticData';
import { Battlefield } from '../../battle/Battlefield';
import formations from '../formation/formations.feature';
import { endOf } from '../time';
import holyBattle from './holyBattle.feature';

const DAY = 86_400;
let result = BattleResultEnum.WIN;

beforeEach(() => {
  // Undoes a defeat that an earlier test may have left behind.
  result = BattleResultEnum.WIN;
  // The stub reads `result` at the time of the fight, so a test can switch from defeat to victory
  // halfway.
  vi.spyOn(Battlefield.prototype, 'fight').mockImplementation(() => {
    return { reportId: '240b02030405600', result, attacker: new Map(), defender: new Map() };
  });
});

/** Opens the way for a veteran account, with two of the day's guards beaten. */
function visit() {
  const { player, ask } = play([formations, holyBattle], true);
  // Brings the gold to exactly 100 whatever the account starts with, so that prices can be checked
  // against a known sum.
  player.goods.add(Kind.GOLD, 100 - player.goods.get(Kind.GOLD));
  const goods = () => [Kind.GOLD, Kind.SOULWILL].map((kind) => player.goods.get(kind));
  const guards = () =>
    ask(Protocol.C_2_S_HOLY_BATTLE_INFO, {}).get(Protocol.S_2_C_HOLY_BATTLE_INFO) as {
      refreshNum: number;
      secretGuard: { guardType: number; index: number; alive: number; level: number }[];
    };
  const attack = (guardType: Type, index: number, multiple = 0) =>
    ask(Protocol.C_2_S_HOLY_BATTLE_ATTACK_GUARD, { guardType, index, multiple });
  const refresh = (guardType: Type, index: number) =>
    ask(Protocol.C_2_S_HOLY_BATTLE_REFRESH_GUARD, { guardType, index }).get(
      Protocol.S_2_C_HOLY_BATTLE_REFRESH_GUARD,
    );
  const claim = (isTask: number, ident: number) =>
    ask(Protocol.C_2_S_HOLY_BATTLE_GET_REWARD, { isTask, ident }).has(
      Protocol.S_2_C_HOLY_BATTLE_GET_REWARD,
    );
  return { player, ask, goods, guards, attack, refresh, claim };
}

test('a multiple is paid for only when the guard falls, and he falls once', () => {
  const { attack, goods } = visit();
  const [gold, souls] = goods();
  const { S_2_C_HOLY_BATTLE_ATTACK_GUARD: FOUGHT, S_2_C_HOLY_BATTLE_INFO: INFO } = Protocol;
  result = BattleResultEnum.FAIL;
  // The guard at index 2 is the first of his type in the daily row, and the two that the veteran
  // has beaten stand before him.
  expect(attack(Type.MIDDLE, 2, 3).get(FOUGHT)).toMatchObject({ isWin: 0, reward: [] });
  expect(goods()).toEqual([gold, souls]);
  result = BattleResultEnum.WIN;
  expect(attack(Type.MIDDLE, 2, 3).get(FOUGHT)).toMatchObject({ isWin: 1, multiple: 3 });
  // The triple stake costs 16 gold and turns 200 souls into 600; the defeat before it has cost
  // nothing.
  expect(goods()).toEqual([gold - 16, souls + 600]);
  // A beaten guard, a wrong type, an unknown multiple, and one that is too expensive.
  for (const [type, index, multiple] of [
    [Type.MIDDLE, 2, 0],
    [Type.MIDDLE, 3, 0],
    [Type.NORMAL, 3, 4],
    [Type.DEMON, 1, 5],
  ] as const) {
    const answers = attack(type, index, multiple);
    // A refusal shows as the list of guards without a report of a fight.
    expect([answers.has(FOUGHT), answers.has(INFO)]).toEqual([false, true]);
  }
  expect(goods()).toEqual([gold - 16, souls + 600]);
});

test('without soldiers nobody fights', () => {
  const { player, attack } = visit();
  for (const general of player.generals) general.current_soldiers = 0;
  const { NOT_ENOUGH_SOLDIER: failed_res } = BattleFailedEnum;
  expect(attack(Type.MIDDLE, 2).get(Protocol.S_2_C_BATTLE_FAILED)).toEqual({ failed_res });
});

test('three guards are replaced for nothing, the next for gold; demons and stones stay', () => {
  const { refresh, goods } = visit();
  // The gold is read before and after, so each entry is the price of one replacement of the same
  // guard.
  const prices = [1, 2, 3, 4].map(() => {
    const [before] = goods();
    refresh(Type.NORMAL, 3);
    return before - goods()[0];
  });
  expect(prices).toEqual([0, 0, 0, 10]);
  // The demon and the stone are standing but cannot be replaced; the normal guard at index 0 is
  // already beaten.
  expect([refresh(Type.DEMON, 1), refresh(Type.STONE, 0), refresh(Type.NORMAL, 0)]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});

test('each reward is given once, and a new day begins anew', () => {
  const { ask, guards, claim, refresh } = visit();
  const standing = () => guards().secretGuard.filter(({ alive }) => alive === 1).length;
  refresh(Type.NORMAL, 3);
  // The veteran has taken three achievements, so the fourth is still due. The second task is
  // refused because its count is not reached, the repeated claims because they are paid.
  expect([claim(1, 1), claim(1, 1), claim(1, 2), claim(0, 4), claim(0, 4)]).toEqual([
    true,
    false,
    false,
    true,
    false,
  ]);
  // There are 6 daily and 14 weekly guards, 20 in all, less the two beaten at the start.
  expect([standing(), guards().refreshNum]).toEqual([18, 1]);
  vi.setSystemTime(endOf(DAY));
  // Keeping the link alive is enough to begin the new day, without asking for the guards.
  const news = ask(Protocol.C_2_S_KEEP_ALIVE, { time: 0 });
  // The two victories that gave a bonus of 1 per cent no longer count.
  expect(news.get(Protocol.S_2_C_HOLY_BATTLE_FIGHT_EFFECT_INFO)).toEqual({ effect: [] });
  // The daily guards stand again and the counter of replacements is back at 0. The first task is
  // refused now because today has no victories yet.
  expect([standing(), guards().refreshNum, claim(1, 1), claim(0, 4)]).toEqual([
    20,
    0,
    false,
    false,
  ]);
});

test('a link that is lost between the fight and its prize takes neither', () => {
  fillStaticData();
  const { player, settle, lose, logIn } = joinPractice([formations, holyBattle], true);
  const way = new HolyBattle();
  const { send } = Connection.get();
  const souls = player.goods.get(Kind.SOULWILL);
  lose(() =>
    send(Protocol.C_2_S_HOLY_BATTLE_ATTACK_GUARD, {
      guardType: Type.MIDDLE,
      index: 2,
      multiple: 0,
    }),
  );
  // The client has received no guards, so what it shows later must come from the request after the
  // new login.
  expect(way.arrSecretGuard).toEqual([]);
  logIn();
  send(Protocol.C_2_S_HOLY_BATTLE_INFO);
  settle();
  // One plain prize, neither lost nor given twice.
  expect(player.goods.get(Kind.SOULWILL) - souls).toBe(200);
  // The guard attacked at index 2 is the client's third enemy. The count of 3 is the veteran's two
  // victories and this one.
  expect([way.getEnemyAt(3)?.alive, way.getFinishCount(1, 1)]).toEqual([0, 3]);
});
