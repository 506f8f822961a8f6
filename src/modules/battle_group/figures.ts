import type { BattleSideEnum } from '@/core/enum/BattleEnum';
import type { Node } from '@/engine';
import { Army } from '@/modules/battle/Army';
import { placeInRanks } from '@/modules/battle/ranks';
import { Soldier } from '@/modules/battle/Soldier';

/** Number of figures for some soldiers; the last one stands for the rest. */
export function figuresFor(soldiers: number, fullStrength: number): number {
  return fullStrength > 0 ? Math.ceil((soldiers * Army.SOLDIER_NUM) / fullStrength) : 0;
}

/** Puts the figures "soldier_1" to "soldier_9" of an army into ranks, and gives them: those who fall last come first. */
export function lineUp(army: Node, soldierId: number, side: BattleSideEnum): Soldier[] {
  return Army.SOLDIER_DIE_POS_LEFT.flatMap((number) => {
    const figure = army.find(`soldier_${number}`)?.getComponent(Soldier);
    if (!figure) {
      return [];
    }
    figure.node.position = placeInRanks(number, soldierId, side);
    figure.setSide(side);
    return figure;
  });
}
