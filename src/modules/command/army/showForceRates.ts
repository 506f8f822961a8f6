/*
 * Writes a force's rates with two decimals, adds the top level's rate in red, and sets a coloured
 * grade beside them. `FORCE_RATES` pairs the name used by the node and the force with the column
 * used by the rows of levels.
 */
import { Label, type Node, RichText } from '@/engine';
import { ATTACK_RATES } from '@/modules/general/arm/rates';
import { MAX_LEVEL_UP_LVL } from '@/rules/eliteForces';
import { type CommandSoldierData, FORCE_RATES } from '@/static_data/CommandSoldierData';
import { StaticData } from '@/static_data/StaticData';

/** Writes the rates of a force into the rows of their names, and behind each what the top level makes of it. */
export function showForceRates(area: Node, force: CommandSoldierData): void {
  const { types } = StaticData.instance;
  // At the top level there is nothing left to compare with, so the second number is dropped.
  const top = force.level < MAX_LEVEL_UP_LVL ? force.lvUpMap.get(MAX_LEVEL_UP_LVL) : undefined;
  for (const [name, column] of FORCE_RATES) {
    const row = area.find(name);
    const value = row?.find('value')?.getComponent(RichText);
    const score = row?.find('score')?.getComponent(Label);
    // An area may lack the row for a rate; that rate is skipped and the others are still written.
    if (!value || !score) {
      continue;
    }
    const rate = force[name];
    // Attack and recovery are graded on separate scales, and the unrounded rate is what gets
    // graded.
    const isAttack = ATTACK_RATES.some((one) => one === column);
    const grade = isAttack ? types.getAttackQuality(rate) : types.getRecoveryQuality(rate);
    value.text = rate.toFixed(2) + (top ? `<color=#ee1111>/${top[column].toFixed(2)}</c>` : '');
    score.text = grade.name;
    score.node.color = grade.color;
  }
}
