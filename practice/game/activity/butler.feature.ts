import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { makeRun, tellOffer } from './festivals';

/** It lies beside the game, while the client looks for it in a folder for each system. */
const PICTURE = '../../assets/ui/scenes/poster/butler.webp';
const SYSTEMS = ['Browser', 'Android', 'iOS', 'Windows', 'OS X'];
const butler = Object.fromEntries(SYSTEMS.map((system) => [`${system}ImgId`, PICTURE]));

/** A butler introduces himself to whoever has paid. */
export default feature((_player, { send, onPurchase }) =>
  onPurchase(() => {
    tellOffer(send, ACTIVITY_TYPE.VIP_MANAGEMENT, makeRun(0, 0, 1), { 0: butler });
    send(Protocol.S_2_C_ACTIVITY_VIP_BUTLER, { gold: 0, state: 0 });
  }),
);
