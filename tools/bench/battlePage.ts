// Runs on the stage for single screens: plays a battle in which all armies strike constantly, and
// none is beaten.

import { sampleBattle, sampleFile } from '@test/battleReports';
import { Account } from '@/cache/account/Account';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, type Node } from '@/engine';
import { HurtTxt } from '@/modules/battle/HurtTxt';
import { Soldier } from '@/modules/battle/Soldier';
import { StaticData } from '@/static_data/StaticData';
import BattleReport, { type BattleAction, BattleActionType } from '@/utils/BattleReport';
import { frames } from './idleMachine';

/**
 * The numbers of one moment; battle.ts takes several of these and reports the largest of each
 * kind.
 */
export interface Crowd {
  figures: number;
  effects: number;
  numbers: number;
}

declare global {
  interface Window {
    /** Milliseconds from the report's arrival to the battle on the screen. */
    openBattle: () => Promise<number>;
    /** Plays a number of frames. */
    fight: (frames: number) => Promise<void>;
    /** Counts the objects on the field. */
    count: () => Crowd;
  }
}

const PLACES = [1, 2, 3, 4, 5, 6, 7, 8, 9];
const ROUNDS = 30;
/**
 * High enough that nobody falls: a unit takes 1 from each of nine strikes a round, so 270 of its
 * 30,000 in 30 rounds.
 */
const MANY = 30_000;

const { ACTION_TYPE_ATK, ACTION_TYPE_HURT } = BattleActionType;
const skills = Object.values(StaticData.instance.skill.json).filter(({ type }) => type === 1);
const soldiers = Object.keys(StaticData.instance.soldier.json).map(Number);
const generals = Object.values(StaticData.instance.general.json);

function sideOf(name: string, first: number) {
  const units = PLACES.map((pos) => {
    // Steps of 7 through the table mix the generals: with `first` 0 the places get rows 7, 14, 21
    // and so on, and the remainder keeps the index inside the table.
    const { ident, name: general } = generals[(first + pos * 7) % generals.length]!;
    const soldierId = soldiers[(first + pos * 5) % soldiers.length]!;
    const [unit] = sampleBattle.atker.units;
    const strength = { maxSoldierNum: MANY, curSoldierNum: MANY };
    return { ...unit!, ...strength, pos, generalId: ident, name: general, soldierId };
  });
  return { ...sampleBattle.atker, name, units };
}

/** Action of a skill that hits all enemies. */
function strike(side: number, pos: number, round: number): BattleAction[] {
  // Each place and round moves on by one skill: places 1 to 9 take rows 1 to 9 in round 0 and rows
  // 10 to 18 in round 1, starting over at the end of the table.
  const skill = skills[(round * 9 + pos) % skills.length]!;
  const targets = PLACES.map((place) => ({ pos: place, hurt: 1 }));
  // The sides are 1 and 2, so `3 - side` is the opponent.
  return [
    { side, action: ACTION_TYPE_ATK, targets: [{ pos, skillId: skill.ident, effect: 1 }] },
    { side: 3 - side, action: ACTION_TYPE_HURT, targets },
  ];
}

const file = sampleFile({
  atker: sideOf('刘玄德', 0),
  defenser: sideOf('曹孟德', 30),
  rounds: Array.from({ length: ROUNDS }, (_, round) => ({
    objects: PLACES.flatMap((pos) => [strike(1, pos, round), strike(2, pos, round)]),
  })),
  atkerLeft: [],
  defenserLeft: [],
});

const view = () => UIManager.instance.getView(ViewModule.BATTLE_VIEW);

window.openBattle = async () => {
  // An open battle has to go first, or the loop below could find the old view and end at once.
  // Hiding it is not part of the measured time.
  UIManager.instance.hide(ViewModule.BATTLE_VIEW);
  const start = performance.now();
  Account.get().role.battle.realShowBattle(false, new BattleReport(file));
  while (!view()) {
    await frames();
  }
  return performance.now() - start;
};

window.fight = async (count) => {
  // Counts by the engine's clock and not by the turns of this loop, so the number of frames holds
  // however far one wait moves the clock.
  for (const end = clock.frame + count; clock.frame < end; ) {
    await frames();
  }
};

window.count = () => {
  const { node } = view()!;
  return {
    figures: node.getComponentsInChildren(Soldier).length,
    effects: effectsBelow(node),
    numbers: node.getComponentsInChildren(HurtTxt).filter(({ node: { active } }) => active).length,
  };
};

/**
 * Effects are nodes of their own class and not components, so the tree is walked by hand; the node
 * itself counts too.
 */
function effectsBelow(node: Node): number {
  return node.children.reduce(
    (sum, child) => sum + effectsBelow(child),
    node instanceof SingleEffectNode ? 1 : 0,
  );
}
