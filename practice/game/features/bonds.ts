import { Protocol } from '@/network/protocol/Protocol';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { GeneralLinkCfgJson } from '@/static_data/GeneralLinkCfgJson';
import { GeneralLinkDataJson } from '@/static_data/GeneralLinkDataJson';
import { feature } from '../feature';
import { table } from '../table';

const people = table(GeneralLinkCfgJson);
people.init();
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
    const own = bonds.getDataByLinkId(people.getLinkGeneralIdByGeneralId(general_id));
    const items = own.map(({ ident, Effect }) => {
      const closed = Effect.findIndex(
        ({ condition, conditionValue }) => !(REACHED[condition]?.(general) >= conditionValue),
      );
      return { ident, progress: closed < 0 ? Effect.length : closed };
    });
    send(Protocol.S_2_C_SWORN_CONDITION_INFO, { general_id, items });
  });
});
