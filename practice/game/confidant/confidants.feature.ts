import { CONFIDANT_NPC_TYPE } from '@/core/enum/ConfidantEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ConfidantInfo } from '@/network/protocol/ProtocolConfidant';
import { WomenJson } from '@/static_data/WomenJson';
import { feature } from '../feature';
import { table } from '../table';

const beauties = Object.values(table(WomenJson).json).filter(
  ({ type }) => type === CONFIDANT_NPC_TYPE.BEAUTY,
);
/** How many a player who has everything has won, and how much better he knows each than the one after her. */
const WON = 12;
const LEVELS_APART = 4;

/** The player's confidants; who begins has won none yet. */
export default feature((player, { on, send, atLogin }) => {
  const { confidants, isVeteran } = player;
  for (const { ident } of isVeteran ? beauties.slice(0, WON) : []) confidants.add(ident);

  atLogin(() => send(Protocol.S_2_C_CONFIDANT_SEND_WELCOME, { setId: 0, ids: [] }));
  on(Protocol.C_2_S_CONFIDANT_INFO, () =>
    send(Protocol.S_2_C_CONFIDANT_INFO, {
      ...new Protocol_S2C_ConfidantInfo(),
      surplusLookforCount: 5,
      confidants: [...confidants].map((ident, place) => {
        return { ident, level: LEVELS_APART * (WON - place), happyLv: WON - place };
      }),
    }),
  );
});
