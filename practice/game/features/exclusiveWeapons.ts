import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';

/** Weapons that only one general can wield; none has been forged yet. */
export default feature((_player, { on, send }) => {
  on(Protocol.C_2_S_EXCLUSIVE_WEAPON_LIST, () =>
    send(Protocol.S_2_C_EXCLUSIVE_WEAPON_INFOS, { weapons: [] }),
  );
});
