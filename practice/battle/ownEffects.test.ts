/*
 * Changes one source of bonuses at a time on a played player and checks how far the matching
 * effect in a newly built army moves. The changes stay in place, so later steps build on earlier
 * ones.
 */
import { play } from '@test/playFeatures';
import { expect, test } from 'vitest';
import { EFFECT_TYPE as Effect } from '@/core/enum/TypeEnum';
import { exclusiveWeaponInfo } from '@/network/protocol/ProtocolEquipment';
import { EliteForceJson } from '@/static_data/EliteForceJson';
import { EliteForce } from '../game/command/EliteForce';
import formations from '../game/formation/formations.feature';
import { table } from '../game/table';
import { armyOf } from './armies';

test('what gear, weapons, flags and elite forces promise holds in battle', () => {
  const { player } = play([formations], true);
  const [id] = armyOf(player).units.map(({ generalId }) => generalId);
  const general = player.generals.find((one) => one.id === id)!;
  const [piece] = player.items.filter(({ generalId }) => generalId === id);
  // `armyOf` sums the effects anew on each call, so the unit must be fetched again after a change.
  const unitNow = () => armyOf(player).units.find(({ generalId }) => generalId === id)!;
  const own = (effect: Effect) => unitNow().effects?.get(effect) ?? 0;
  // Flags work on the whole army, so their gain appears here and not on the unit.
  const ofAll = (effect: Effect) => armyOf(player).effects.get(effect) ?? 0;
  const force = new EliteForce(table(EliteForceJson).json[1]);
  force.skills = [5, 0, 0];

  // For the first case, 50 more `crit` times 0.0006 for each point gives 0.03.
  const cases: [gain: number, value: () => number, change: () => void][] = [
    [0.03, () => own(Effect.CRIT_PROBABILITY), () => (piece.rates.crit += 50)],
    // "普通攻击的伤害提高24%"
    [
      0.24,
      () => own(Effect.ALL_ATTACK_PERCENT),
      () => player.weapons.set(id, Object.assign(new exclusiveWeaponInfo(), { skillId1: 1103 })),
    ],
    [
      0.05,
      () => ofAll(Effect.ALL_DEFENSE_PERCENT),
      () => piece.flagEffects.push({ effect_type: 2, effect_value: 0.05 }),
    ],
    // "主将受到的伤害降低20%"
    [
      0.2,
      () => own(Effect.REDUCTION_PERCENT),
      () => {
        // The key must equal `military_id`, by which both the skills and the rates are looked up.
        player.eliteForces.set(1, force);
        general.military_id = 1;
      },
    ],
  ];
  // Comparing differences allows for bonuses that the player already has.
  for (const [gain, value, change] of cases) {
    const before = value();
    change();
    expect(value() - before).toBeCloseTo(gain);
  }
  // Relies on the last case, which assigned the force.
  expect(unitNow().rates).toEqual(force.rates);
});
