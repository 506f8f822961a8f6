/*
 * Plays whole battles through the real views, from the answer of the server to the closed result.
 * open waits for the battle view, watch moves the game clock until the result is there, and leave
 * closes it; a test calls them in this order, since the next battle needs the last one gone. The
 * outcome is compared with the report, and the engine's counters of tweens, timers and assets tell
 * whether anything is left behind. Speed, effects and sound are shared by the battles, so some
 * tests build on what the one before has set.
 */
import { sampleBattle, sampleFile } from '@test/battleReports';
import { randomFight } from '@test/randomFight';
import { tap } from '@test/scene';
import { openTestStage, settle } from '@test/testStage';
import { expect, test, vi } from 'vitest';
import { VexaPath } from '@/config/VexaPath';
import { BattleAtkTypeEnum } from '@/core/enum/BattleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { ResManager } from '@/core/manager/ResManager';
import { UIManager } from '@/core/manager/UIManager';
import { assets, clock, Label, runningTweens, SpriteAtlas, scheduler } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import BattleReport, {
  type BattleAction,
  BattleActionType,
  type BattleSide,
  type SingleReport,
} from '@/utils/BattleReport';
import { BattleManager } from './BattleManager';
import { BattleView } from './BattleView';
import { pictureOf } from './outcome';

/** Number of random fights. */
const FIGHTS = Number(process.env.FIGHTS ?? 10);
/** Seconds within which the longest of them ends. */
const MOST = 400;

const { role } = await openTestStage();

const viewOf = (view: ViewModule) => UIManager.instance.getView(view);
const resultView = () => viewOf(ViewModule.BATTLE_RESULT_VIEW);

/** Opens a battle as an answer of the server does. */
async function open(report: BattleReport): Promise<BattleManager> {
  role.battle.realShowBattle(false, report);
  // The view does not appear at once, so its presence is asked for again and again, for at most 20
  // seconds of real time.
  await vi.waitFor(async () => {
    await settle();
    expect(viewOf(ViewModule.BATTLE_VIEW)).not.toBeNull();
  }, 20_000);
  return viewOf(ViewModule.BATTLE_VIEW)!.node.getComponentInChildren(BattleManager)!;
}

/** Lets the battle go on until its result is shown. */
async function watch(): Promise<void> {
  // Counts seconds of the game, not real ones. A battle that hangs ends in an error after 400 of
  // them and not in an endless loop.
  for (let seconds = 0; !resultView(); seconds++) {
    if (seconds > MOST) {
      throw new Error('the battle does not end');
    }
    // One second in steps of a twentieth; settle then gives work that does not run on the clock
    // its turn before the result is looked for.
    clock.run(1, 1 / 20);
    await settle();
  }
}

function leave(): void {
  tap(resultView()!.node.find('result_info/buttons/btn_sure')!);
  // Gives the views a second of the game to close.
  clock.run(1);
}

/**
 * The soldiers whom the report itself leaves to a side, to be compared with what the played armies
 * add up to.
 */
const left = ({ leftGenerals }: BattleSide) =>
  leftGenerals.reduce((sum, { leftSoldierNum }) => sum + leftSoldierNum, 0);

const soldiersOf = ({ leftTroops, rightTroops }: BattleManager) => [
  leftTroops.soldiers,
  rightTroops.soldiers,
];

// The seed makes a fight repeatable. The limit is an hour, as FIGHTS can be raised from the
// environment.
test('fights of any armies end with those soldiers whom the report leaves', async () => {
  for (let seed = 1; seed <= FIGHTS; seed++) {
    const report = randomFight(seed);
    const battle = await open(report);
    await watch();
    const told = [report.atker, report.defenser].map(left);
    // The seed stands on both sides of the comparison, so that a failure names the fight that
    // caused it.
    expect([seed, ...soldiersOf(battle)]).toEqual([seed, ...told]);
    leave();
  }
}, 3_600_000);

/** Running animations and loaded assets of a battle. */
const traces = () => ({ tweens: runningTweens(), assets: assets.count, ...scheduler.load });

// The same fight is played three times. The first gives the measure, as it may load things that
// stay for good; the other two must end with exactly its numbers, so anything that piles up shows.
test('nothing is left of battles that are over', async () => {
  const fight = async () => {
    await open(randomFight(3));
    await watch();
    leave();
    // Unused assets are freed after a minute.
    clock.run(130, 1 / 2);
    return traces();
  };
  const before = await fight();
  expect([await fight(), await fight()]).toEqual([before, before]);
});

test('what another screen shows stays, however many battles use it too', async () => {
  const report = randomFight(3);
  const file = StaticData.instance.soldier.getSoldierFileNameById(report.atker.units[0]!.soldierId);
  const shown = vi.fn();
  // Holds the atlas of an army's soldiers as another screen would. The three battles use the same
  // file and are closed after a second, and must give back just their own hold on it.
  ResManager.instance.loadAsset(VexaPath.BATTLE_ARMY + file, SpriteAtlas, null, shown);
  for (let battle = 1; battle <= 3; battle++) {
    await open(report);
    clock.run(1);
    UIManager.instance.hideAll();
  }
  const [, atlas] = shown.mock.lastCall!;
  expect(atlas.isValid).toBe(true);
  // Gives back the test's own hold, so that the atlas can be freed.
  ResManager.instance.releaseAsset(atlas, SpriteAtlas);
});

/** Time of the interruption: during the march, the fight, or after the end. */
test.each([0, 0.6, 3, 8.4, 200])(
  'after %d seconds a fight can be skipped, replayed and left',
  async (seconds) => {
    const report = randomFight(5);
    const battle = await open(report);
    // The strength before the first blow, to which a replay has to return.
    const before = soldiersOf(battle);
    clock.run(seconds, 1 / 20);
    await settle();
    // After 200 seconds the result may already be there, and then there is nothing to skip.
    if (!resultView()) {
      tap(battle.node.find('func_btn/result_btn')!);
    }
    await watch();
    // Replays at once and then after a pause, for instance 2.8 seconds for 8.4, so that the result
    // view is left both while it opens and later.
    for (const pause of [0, seconds / 3]) {
      clock.run(pause, 1 / 20);
      tap(resultView()!.node.find('result_info/buttons/btn_replay')!);
      // Without any time passing, the armies are full again and the result is gone.
      expect([soldiersOf(battle), resultView()]).toEqual([before, null]);
      await watch();
      expect(soldiersOf(battle)).toEqual([report.atker, report.defenser].map(left));
    }
    leave();
    // No animation of a skipped or replayed fight may run on after its end.
    expect(traces().tweens).toBe(0);
  },
);

test('a fight is heard to its end, and falls silent when it is skipped', async () => {
  // Notes the sounds without playing them.
  const play = vi.spyOn(AudioMgr.instance, 'playSfx').mockResolvedValue(0);
  const heard = () => new Set(play.mock.calls.map(([file]) => file));
  const battle = await open(randomFight(5));
  clock.tick();
  await settle();
  clock.run(3, 1 / 20);
  expect(heard()).toContain('48-Skill_drum');
  tap(battle.node.find('func_btn/result_btn')!);
  // Forgets what was heard up to the skip; in the five seconds that follow nothing new may sound.
  play.mockClear();
  clock.run(5, 1 / 20);
  await settle();
  expect(heard()).toEqual(new Set());
  tap(resultView()!.node.find('result_info/buttons/btn_replay')!);
  await watch();
  expect(heard()).toContain('45-Blow');
  // A Set keeps the order in which names were first added, so the last one is the sound that came
  // in latest: victory or defeat.
  expect(['49-Victory', '50-Defeat']).toContain([...heard()].at(-1));
  leave();
  play.mockRestore();
});

test('a fight that is closed under way leaves nothing behind', async () => {
  await open(randomFight(4));
  // Closes the battle in mid-fight. No tween or timer may go on, and above all no result may open
  // later for a battle that nobody sees.
  clock.run(5.3, 1 / 20);
  UIManager.instance.hideAll();
  clock.run(1);
  await settle();
  expect([traces().tweens, scheduler.load.timers, resultView()]).toEqual([0, 0, null]);
});

test('each step changes the armies as the report says', async () => {
  const { leftTroops, rightTroops } = await open(new BattleReport(sampleFile()));
  await watch();
  // Looks at the armies on places 1 and 8 of both sides once the sample battle is over, with buffs
  // and overlays as pairs of kind and value.
  const told = [leftTroops, rightTroops].map((troops) =>
    [1, 8].map((pos) => {
      const { curSoldierNum, morale, buffMap, buff2Map } = troops.getArmy(pos)!.armyData;
      const overlays = [...buff2Map].map(([type, { extra }]) => [type, extra]);
      return { curSoldierNum, morale, buffs: [...buffMap], overlays };
    }),
  );
  const hasBuff = { buffs: [[1, 1]], overlays: [[1, 3]] };
  const plain = { morale: 0, buffs: [], overlays: [] };
  expect(told).toEqual([
    [
      { curSoldierNum: 900, morale: 50, ...hasBuff },
      { curSoldierNum: 900, morale: 0, ...hasBuff },
    ],
    [
      { curSoldierNum: 600, ...plain, buffs: [[6, 2]] },
      { curSoldierNum: 200, ...plain },
    ],
  ]);
});

const { atker, defenser } = sampleBattle;
const [unit] = atker.units;
/**
 * Numbers for which the tables are not expected to have a row.
 */
const strange = { ...unit!, generalId: 30_000, soldierId: 30_000, skillId: 30_000 };
const attack = (pos: number, skillId: number): BattleAction => {
  return {
    side: 1,
    action: BattleActionType.ACTION_TYPE_ATK,
    targets: [{ pos, skillId, effect: 9 }],
  };
};
/**
 * The side of a hurt step is that of the army which loses soldiers, so it is 2 here while attack
 * has 1.
 */
const hurt = (pos: number): BattleAction => {
  return { side: 2, action: BattleActionType.ACTION_TYPE_HURT, targets: [{ pos, hurt: 5 }] };
};

// Reports that do not fit the board or the tables. In the blows, army 1 uses an unknown skill,
// places 5 and 4 are empty, and the last hurt has no attack before it. None of this may keep the
// battle from its result.
test.each<[string, Partial<SingleReport>]>([
  ['strangers', { atker: { ...atker, units: [strange], masterSkill: 30_000, bookId: 90 } }],
  ['an army beside the board', { atker: { ...atker, units: [{ ...unit!, pos: 12 }] } }],
  ['nobody', { atker: { ...atker, units: [] }, defenser: { ...defenser, units: [] } }],
  [
    'blows of unknown skills and of armies that are not there',
    {
      rounds: [{ objects: [[attack(1, 30_000), hurt(1)], [attack(5, 7), hurt(4)], [hurt(8)]] }],
    },
  ],
  ['no rounds', { rounds: [] }],
])('a report with %s comes to its result', async (_, changes) => {
  // The changes are spread last, so that a case can replace any part of the report.
  const told = { atkerLeft: [], defenserLeft: [], ...changes };
  await open(new BattleReport(sampleFile(told)));
  await watch();
  leave();
  expect(viewOf(ViewModule.BATTLE_VIEW)).toBeNull();
});

test('the next fight is as fast as this one, and without effects if the player wants none', async () => {
  const secondsOf = async (...buttons: string[]) => {
    const battle = await open(randomFight(5));
    clock.run(0.1);
    for (const button of buttons) {
      tap(battle.node.find(`func_btn/${button}`)!);
    }
    // The buttons are pressed before the time is taken. clock.now counts milliseconds, hence the
    // division.
    const start = clock.now;
    await watch();
    leave();
    return (clock.now - start) / 1000;
  };
  const usual = await secondsOf();
  // The second fight presses nothing and must be as fast as the first: the choice outlives the
  // battle.
  const fast = [await secondsOf('speed_btn'), await secondsOf()];
  expect(Math.max(...fast)).toBeLessThan(0.65 * usual);
  expect(await secondsOf('effect_btn')).toBeLessThan(fast[1]!);
  // Pressing both buttons once more turns both choices back, so the fight takes about as long as
  // at first. Without this the settings would stay for the tests that follow.
  expect(await secondsOf('speed_btn', 'effect_btn')).toBeGreaterThan(0.9 * usual);
});

test('the description of a military book opens, and closes with any touch', async () => {
  const { node } = (await open(new BattleReport(sampleFile()))).node.parent!.getComponentInChildren(
    BattleView,
  )!;
  clock.tick();
  const isOpen = () =>
    ['left', 'right'].map((side) => node.find(`title/${side}_book/desc`)!.active);
  // At most one description is open: the second book closes the first, the same button closes its
  // own, and a touch on the background closes whichever is left.
  const touches = [
    'title/left_book/button',
    'title/right_book/button',
    'title/right_book/button',
    'title/left_book/button',
    'bg',
  ];
  const seen = touches.map((place) => {
    tap(node.find(place)!);
    return isOpen();
  });
  expect(seen).toEqual([
    [true, false],
    [false, true],
    [false, false],
    [true, false],
    [false, false],
  ]);
  expect(node.find('title/left_book/desc/book_name')!.getComponent(Label)!.text).toMatch(
    / {2}Lv4$/,
  );
});

test.each([
  [507, ['FIRE']],
  [428, ['FIRE']],
  [506, ['ARROWS', '_3']],
  [540, ['ARROWS', '_3']],
  [633, ['ARROWS', '_3']],
  [643, ['ARROWS', '_3']],
])('skill %d hits with %j', async (skillId, effect) => {
  const { skill } = StaticData.instance;
  const row = { ...Object.values(skill.json)[0]!, type: BattleAtkTypeEnum.SKILL };
  const icons = { launchIcon: '', effectIcon: 'Battle/fire.png', shotIcon: 'Battle/arrows.png' };
  // Each skill gets the same row, so the different hits can come from the skill's number alone:
  // 507 and 428 take the effect picture, the other four the shot with "_3".
  vi.spyOn(skill, 'getSkillById').mockReturnValue({ ...row, ...icons, effectBuffIcon: '' });
  const rounds = [{ objects: [[attack(1, skillId), hurt(1)]] }];
  const battle = await open(new BattleReport(sampleFile({ rounds })));
  // The spy lets the real hurt run, so the battle goes on as usual.
  const target = vi.spyOn(battle.rightTroops.getArmy(1)!, 'hurt');
  await watch();
  // Exactly one call with exactly these arguments: a second hit or an added suffix would fail.
  expect(target.mock.calls).toEqual([[5, ...effect]]);
});

test('everybody who can win a battle has a picture that stands over his men', () => {
  const missing = Object.values(StaticData.instance.general.json).filter((general) => {
    // Either file type will do. The list of names, in place of a count, tells which generals lack
    // a picture.
    return assets.folder.find(pictureOf(general).path, '.webp', '.png') === null;
  });
  expect(missing.map(({ name }) => name)).toEqual([]);
});
