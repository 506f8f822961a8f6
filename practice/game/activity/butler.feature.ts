import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { makeRun, tellOffer } from './festivals';

/** Picture in the game's folder, relative to the folder in which the client looks. */
const PICTURE = '../../assets/ui/scenes/poster/butler.webp';
const SYSTEMS = ['Browser', 'Android', 'iOS', 'Windows', 'OS X'];
const butler = Object.fromEntries(SYSTEMS.map((system) => [`${system}ImgId`, PICTURE]));

/** Introduces the butler to players who have paid. */
export default feature((_player, { send, onPurchase }) =>
  onPurchase(() => {
    tellOffer(send, ACTIVITY_TYPE.VIP_MANAGEMENT, makeRun(0, 0, 1), { 0: butler });
    send(Protocol.S_2_C_ACTIVITY_VIP_BUTLER, { gold: 0, state: 0 });
  }),
);
