import { Account } from '@/cache/account/Account';
import { isPlayer } from '@/cache/account/isPlayer';
import { Competition } from '@/cache/competition/Competition';
import { VexaPath } from '@/config/VexaPath';
import { assets } from '@/engine';
import type { SimplePlayerData } from '@/network/protocol/ProtocolCompetition';
import { pictureName } from '@/static_data/picturePath';
import { Formula } from '@/utils/Formula';
import { strangersHead } from '@/utils/strangersHead';

type Portrait = Pick<SimplePlayerData, 'imgType' | 'imgID'>;

/** Stands for those whose portrait is no general's. */
const ANYBODY = `${VexaPath.GENERAL_IMG}caoren`;

export const headOf = ({ imgType, imgID }: Portrait): string =>
  Formula.generalIcon(imgType, imgID) ?? ANYBODY;

/** The head of a fighter. Only players in the shown bracket have told theirs. */
export function faceOf(name: string, server: string, country: number): string {
  if (isPlayer(name, server)) {
    const { imgType, imgId: imgID } = Account.get().role.master;
    return headOf({ imgType, imgID });
  }
  const known = Competition.instance.players.find(
    (one) => one.name === name && one.serverID === server,
  );
  return known ? headOf(known) : strangersHead(name, country);
}

/** The head of somebody who is painted to below the belt. */
export function figureOf(portrait: Portrait): string {
  const head = headOf(portrait);
  const name = pictureName(head);
  return assets.folder.find(VexaPath.GENERAL_FIGURE + name, '.webp', '.png', '.jpg')
    ? head
    : ANYBODY;
}
