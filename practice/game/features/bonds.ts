import { Protocol } from '@/network/protocol/Protocol';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import type { GeneralLinkRow } from '@/static_data/GeneralLinkCfgJson';
import { GeneralLinkDataJson } from '@/static_data/GeneralLinkDataJson';
import { rowsOf } from '../../tables';
import { feature } from '../feature';
import { table } from '../table';

/** The person behind each general. */
const people = new Map(
  Object.values(rowsOf<GeneralLinkRow>('GeneralLinkCfg', 'GeneralLink')).flatMap(
    ({ ident, general }) => general.split('|').map((id) => [Number(id), ident] as const),
  ),
);
const bonds = table(GeneralLinkDataJson);

/** What each kind of condition asks of a general, by its row in the types table. */
const REACHED: Record<number, (general: GeneralInfo) => number> = {
  1: ({ quality_type }) => quality_type,
  2: ({ level }) => level,
  3: ({ countrol_level }) => countrol_level,
};

/** The bonds between generals, whose effects open one after the other. */
export default feature(({ generals }, { on, send }) => {
  on(Protocol.C_2_S_SWORN_CONDITION_INFO, ({ general_id }) => {
    const general = generals.find(({ id }) => id === general_id);
    if (!general) return;
    const own = bonds.getDataByLinkId(people.get(general_id) ?? 0);
    const items = own.map(({ ident, Effect }) => {
      const closed = Effect.findIndex(
        ({ condition, conditionValue }) => !(REACHED[condition]?.(general) >= conditionValue),
      );
      return { ident, progress: closed < 0 ? Effect.length : closed };
    });
    send(Protocol.S_2_C_SWORN_CONDITION_INFO, { general_id, items });
  });
});
