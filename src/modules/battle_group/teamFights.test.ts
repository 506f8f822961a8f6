/*
 * Plays team battles in their view by driving the clock by hand, and compares what the nodes show
 * with what the reports say. Screen tests open a group, let watch run the clock until the battle
 * is over, and then look at troops, seals or sounds. The lane and reward tests do without the view
 * and call the planning functions directly. The role and the toasts are shared, so a test that
 * depends on the player sets role.accName first.
 */
import { randomTeamFight } from '@test/randomTeamFight';
import { tap } from '@test/scene';
import { teamBattle } from '@test/teamBattle';
import { openTestStage, openView } from '@test/testStage';
import { expect, test, vi } from 'vitest';
import { PeerList } from '@/cache/connection/PeerList';
import { EventCenter } from '@/cache/EventCenter';
import { BattleGroupTroopTypeEnum, BattleResultEnum } from '@/core/enum/BattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, runningTweens, scheduler } from '@/engine';
import type { BattleSide } from '@/utils/BattleReport';
import { BattleGroupTypeEnum } from '@/utils/BattleReportGroup';
import { Aftermath } from './Aftermath';
import { BattleGroupIdleArmy } from './BattleGroupIdleArmy';
import { BattleGroupTeam } from './BattleGroupTeam';
import { BattleGroupTroop } from './BattleGroupTroop';
import { describeRewards } from './describeRewards';
import { LordHead } from './LordHead';
import { musterLords } from './musterLords';
import { planLanes } from './planLanes';

/** Number of random battles. */
const FIGHTS = Number(process.env.FIGHTS ?? 8);
/** Seconds within which the longest of them ends. */
const MOST = 300;

const { role, toasts } = await openTestStage();

const open = async (group: ReturnType<typeof teamBattle>) =>
  (await openView(ViewModule.BATTLE_GROUP_VIEW, group)).node;

/** Lets the battle go on until it is over; nobody is seen on two lanes at once. */
function watch(screen: Node): void {
  // The replay button marks the end. A battle that hangs is given up after 301 seconds of clock
  // time, so that the test fails instead of looping.
  for (let seconds = 0; !screen.find('replay_btn')!.active; seconds++) {
    if (seconds > MOST) {
      throw new Error('the battle does not end');
    }
    clock.run(1, 1 / 20);
    const troops = screen.getComponentsInChildren(BattleGroupTroop);
    // Troops that are not fully opaque are left out, so a lord may fade in one place while he
    // already stands in another.
    const names = troops
      .filter(({ node }) => node.opacity === 255)
      .map(({ troopName }) => troopName);
    expect(names).toEqual([...new Set(names)]);
  }
}

const textOf = (screen: Node, path: string) => screen.find(path)!.getComponent(Label)!.text;

const left = ({ leftGenerals }: BattleSide) =>
  leftGenerals.reduce((sum, { leftSoldierNum }) => sum + leftSoldierNum, 0);

test('battles of any teams end, and those who leave the field are those whom the reports leave', async () => {
  for (let seed = 1; seed <= FIGHTS; seed++) {
    const group = randomTeamFight(seed);
    const screen = await open(group);
    const lanes = screen.getComponentsInChildren(BattleGroupTeam);
    const winners = new Map<number, number>();
    // Called at each index event: a troop with a negative scale is on its way out. Only the first
    // one in a lane is kept, with its soldiers at that moment.
    const look = () => {
      for (const [index, { node }] of lanes.entries()) {
        const leaving = node
          .getComponentsInChildren(BattleGroupTroop)
          .find((troop) => troop.node.scaleX < 0);
        if (leaving && !winners.has(index)) {
          winners.set(index, leaving.soldiers);
        }
      }
    };
    // The listener has to be on before the clock runs, and off before the next seed, which has
    // lanes of its own.
    EventCenter.instance.on(EventEnum.BATTLE_GROUP_INDEX, look, role);
    watch(screen);
    EventCenter.instance.off(EventEnum.BATTLE_GROUP_INDEX, look, role);
    // The last battle of a lane decides: its winner should leave with the soldiers that the report
    // gives him, and a draw gives no entry. The outer brackets are for flatMap, which opens one
    // level, so that pairs such as [0, 120] remain.
    const told = [...planLanes(group)].flatMap(([index, battles]) => {
      const { result, atker, defenser } = battles.at(-1)!.report!;
      if (result === BattleResultEnum.EVEN) {
        return [];
      }
      return [[index, left(result === BattleResultEnum.WIN ? atker : defenser)]];
    });
    // Lanes may empty in any order, hence the sort; with at most three lanes, the text order of
    // the pairs is that of their numbers. The seed stands on both sides to be named in a failure.
    expect([seed, [...winners].sort()]).toEqual([seed, told]);
    UIManager.instance.hide(ViewModule.BATTLE_GROUP_VIEW);
  }
}, 600_000);

// A battle is written as the attacker's place, the defender's place and the result; a lane lists
// the pairs alone. With three attackers, "1-0" comes early enough to open a lane but shares
// defender 0 with "0-0" and so joins it, while "2-1" shares nobody and opens the second.
test.each<[string, number, string[], string[]]>([
  [
    'the third battle joins the lane that it fits',
    2,
    ['0-0 won', '1-1 lost', '0-2 won'],
    ['00 02', '11'],
  ],
  ['one that fits none is only listed', 2, ['0-0 won', '1-1 lost', '2-2 won'], ['00', '11']],
  ['after a draw anybody can follow', 2, ['0-0 even', '1-1 won', '2-2 won'], ['00 22', '11']],
  [
    'of two that fit, the first lane counts',
    2,
    ['0-0 won', '1-1 lost', '0-1 won'],
    ['00 01', '11'],
  ],
  [
    'more members than lanes',
    5,
    ['0-0 won', '1-1 won', '2-2 lost', '3-2 won'],
    ['00', '11', '22 32'],
  ],
  [
    'one that fights again stays on his lane',
    3,
    ['0-0 lost', '1-0 won', '2-1 won'],
    ['00 10', '21'],
  ],
  ['fewer battles than lanes', 3, ['0-0 won'], ['00']],
  ['no battle at all', 2, [], []],
])('lanes: %s', (_, attackers, battles, told) => {
  const plan = planLanes(teamBattle(attackers, 3, battles));
  const lanes = [...plan.values()].map((lane) =>
    lane.map(({ attackIdx, defenseIdx }) => `${attackIdx}${defenseIdx}`).join(' '),
  );
  expect(lanes).toEqual(told);
});

// The result is that of the side which began: in "0-0 won by 乙" the defender did, so 乙0 has won
// and waits. After a draw both wait.
test.each([
  ['0-0 won', ['甲0']],
  ['0-0 lost', ['乙0']],
  ['0-0 won by 乙', ['乙0']],
  ['0-0 lost by 乙', ['甲0']],
  ['0-0 even', ['乙0', '甲0']],
])('after "%s" those wait beside the field who have left it: %j', async (battle, names) => {
  const screen = await open(teamBattle(1, 1, [battle]));
  watch(screen);
  const waiting = screen
    .getComponentsInChildren(BattleGroupIdleArmy)
    .filter(({ node }) => node.active);
  expect(waiting.map(({ battleTeam }) => battleTeam?.playerName).sort()).toEqual(names);
});

// The result of the whole group counts, from the attackers' view, not that of the single battle,
// which is won in each row: FAIL therefore gives 乙0 the victory. 丙 belongs to neither team and
// hears the defeat after FAIL, unlike a defender.
test.each([
  ['甲0', BattleResultEnum.WIN, '49-Victory'],
  ['乙0', BattleResultEnum.WIN, '50-Defeat'],
  ['乙0', BattleResultEnum.FAIL, '49-Victory'],
  ['丙', BattleResultEnum.FAIL, '50-Defeat'],
])('%s hears after result %d: %s', async (name, battleResult, sound) => {
  role.accName = name;
  const play = vi.spyOn(AudioMgr.instance, 'playSfx');
  watch(await open(teamBattle(1, 1, ['0-0 won'], { battleResult })));
  expect(play).toHaveBeenLastCalledWith(sound);
});

const MERIT = { type: REWARD_GOODS_TYPE.MILITARY, nums: 500 };
/**
 * The zeros stand for no item and no further line; changes come last in order to override them.
 */
const wonBy = (atkIndex: number, changes = {}) => {
  return { atkIndex, nums: 1, rewardAry: [MERIT], equipId: 0, towerOrder: 0, ...changes };
};
const { BATTLE_PVP, REMOTE_MUTI_BATTLE } = BattleGroupTypeEnum;

// Two attackers take the places 0 and 1, so 2 is the defender 乙0. 丙 is in neither team: rewards by
// member give him nothing, while plain ones are listed without asking who he is.
test.each([
  ['of an attacker', '甲1', BATTLE_PVP, [wonBy(2), wonBy(1)], ['战功*500']],
  ['of a defender', '乙0', BATTLE_PVP, [wonBy(2, { towerOrder: 3 })], ['战功*500', '获得试炼令*3']],
  ['of a stranger', '丙', BATTLE_PVP, [wonBy(0), wonBy(1)], []],
  ['between servers', '丙', REMOTE_MUTI_BATTLE, [MERIT, MERIT], ['战功*500', '战功*500']],
])('rewards %s', (_, name, battleType, battleRewardAry, lines) => {
  role.accName = name;
  const group = teamBattle(2, 1, ['0-0 won'], { battleType, battleRewardAry });
  expect(describeRewards(group)).toEqual(lines);
});

test('among namesakes the player is the one from his own server', () => {
  role.accName = '甲';
  // Makes 桃园 the player's own server, so the second attacker has to be chosen; his towerOrder adds
  // the line by which his reward differs from the first one's.
  vi.spyOn(PeerList.get(), 'serverName', 'get').mockReturnValue('桃园');
  const battleRewardAry = [wonBy(0), wonBy(1, { towerOrder: 2 })];
  const group = teamBattle(2, 1, ['0-0 won'], { battleType: BATTLE_PVP, battleRewardAry });
  for (const [index, member] of group.atkTeam.teamInfoAry.entries()) {
    Object.assign(member, { playerName: '甲', serverName: ['虎牢', '桃园'][index] });
  }
  expect(describeRewards(group)).toEqual(['战功*500', '获得试炼令*2']);
  expect(musterLords(group)[BattleGroupTroopTypeEnum.ATTACK].map(({ isOwn }) => isOwn)).toEqual([
    false,
    true,
  ]);
});

test('whoever skips a battle sees it end as those who watch it', async () => {
  const seal = ({ node }: LordHead) => node.find('beaten')!.active;
  for (let seed = 1; seed <= 3; seed++) {
    const ends: unknown[] = [];
    // Infinity stands for the run that nobody skips; it comes first, as the others are measured
    // against ends[0].
    for (const moment of [Infinity, 0.5, 7]) {
      const screen = await open(randomTeamFight(seed));
      if (moment < Infinity) {
        clock.run(moment, 1 / 20);
        tap(screen.find('result_btn')!);
      }
      watch(screen);
      // The battle can be over while troops still leave the field, so they get six more seconds
      // before the count.
      clock.run(6, 1 / 20);
      ends.push({
        beaten: screen.getComponentsInChildren(LordHead).map(seal),
        men: screen
          .find('title/plaque')!
          .getComponentsInChildren(Label)
          .map(({ node, text }) => node.active && text),
        waiting: screen.getComponentsInChildren(BattleGroupIdleArmy).map(({ node }) => node.active),
        troops: screen.getComponentsInChildren(BattleGroupTroop).length,
        flags: screen.getComponentsInChildren(Aftermath).map(({ node }) => node.active),
      });
      UIManager.instance.hide(ViewModule.BATTLE_GROUP_VIEW);
    }
    expect([seed, ...ends.slice(1)]).toEqual([seed, ends[0], ends[0]]);
  }
}, 120_000);

/** Time of the interruption: during the opening, the march, or the fight. */
test.each([0, 0.7, 3, 5.8])(
  'after %d seconds the battle can be skipped, replayed and left',
  async (seconds) => {
    role.accName = '甲0';
    // Taken before the view opens, to show at the end that leaving it keeps no tween or scheduled
    // call alive.
    const before = { tweens: runningTweens(), ...scheduler.load };
    const group = teamBattle(2, 2, ['0-0 won', '1-1 lost'], { battleRewardAry: [wonBy(0)] });
    const screen = await open(group);
    const emit = vi.spyOn(EventCenter.instance, 'emit');
    clock.run(seconds, 1 / 20);
    tap(screen.find('result_btn')!);
    clock.run(30, 1 / 20);
    // Each end of the battle adds one toast: one after the skip, then two and three after the
    // replays.
    expect(toasts).toHaveLength(1);
    tap(screen.find('report_btn')!);
    expect(textOf(screen, 'result_ui/winner')).toBe('甲　获胜');
    tap(screen.find('report_btn')!);
    // The battle is repeated twice, the second time while the last troops still leave the field.
    for (const times of [2, 3]) {
      tap(screen.find('replay_btn')!);
      watch(screen);
      expect(toasts).toHaveLength(times);
    }
    tap(screen.find('sign_out_btn')!);
    const exit = { win_type: BattleResultEnum.WIN };
    expect(emit).toHaveBeenLastCalledWith(EventEnum.BATTLE_GROUP_EXIT, exit);
    clock.run(1);
    expect({ tweens: runningTweens(), ...scheduler.load }).toEqual(before);
  },
);

test('a battle that is reported meanwhile is shown above the first, which goes on', async () => {
  const [first, second] = [
    teamBattle(1, 2, ['0-0 won', '0-1 won']),
    teamBattle(1, 1, ['0-0 lost']),
  ];
  await open(first);
  await open(second);
  const viewOf = (group: typeof first) =>
    UIManager.instance.getView(ViewModule.BATTLE_GROUP_VIEW, group);
  const below = viewOf(first)!.node;
  // One clock drives both views. The first has two battles in its single lane and the second only
  // one, so the first still goes on when the second ends.
  watch(viewOf(second)!.node);
  expect(below.find('replay_btn')!.active).toBe(false);
  viewOf(second)?.disposeSelf();
  // The closed view is gone from the manager while the one below still runs; watching that one
  // shows that it also reaches its end.
  expect([viewOf(first)?.isRunning, viewOf(second)]).toEqual([true, null]);
  watch(below);
});
