import type { Answers } from '@/network/protocol/Protocol';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { highestEver } from '@/rules/rebirth';
import type { GeneralLinkRow } from '@/static_data/GeneralLinkCfgJson';
import { GeneralLinkDataJson } from '@/static_data/GeneralLinkDataJson';
import { rowsOf } from '../../tables';
import { table } from '../table';
import { worthOf } from './worth';

/** Name of the hero behind each general's id. */
export const people = new Map(
  Object.values(rowsOf<GeneralLinkRow>('GeneralLinkCfg', 'GeneralLink')).flatMap(
    ({ ident, general }) => general.split('|').map((id) => [Number(id), ident] as const),
  ),
);
const bonds = table(GeneralLinkDataJson);

/** Value that each kind of condition checks, by its row in the types table. */
const REACHED: Record<number, (general: GeneralInfo) => number> = {
  1: ({ quality_type }) => quality_type,
  2: ({ level, reincarnation_times: rebirths }) => highestEver(level, rebirths),
  3: ({ countrol_level }) => countrol_level,
};

/** Open bonds of a general with their effects, which open one after another. */
const openBonds = (general: GeneralInfo) =>
  bonds.getDataByLinkId(people.get(general.id) ?? 0).map(({ ident, Effect }) => {
    const closed = Effect.findIndex(
      ({ condition, conditionValue }) => !(REACHED[condition]?.(general) >= conditionValue),
    );
    return { ident, effects: closed < 0 ? Effect : Effect.slice(0, closed) };
  });

/** Progress of a general's bonds. */
export const bondsOf = (general: GeneralInfo): Answers['S_2_C_SWORN_CONDITION_INFO']['items'] =>
  openBonds(general).map(({ ident, effects }) => ({ ident, progress: effects.length }));

export const powerOfBonds = (general: GeneralInfo): number =>
  worthOf(
    openBonds(general).flatMap(({ effects }) =>
      effects.map(({ effectType, value }) => [effectType, value] as const),
    ),
  );
