import { Account } from '@/cache/Account';
import { VexaPath } from '@/config/VexaPath';
import type { NpcMutiBattlePlayerInfo } from '@/network/protocol/ProtocolMutiBattle';
import { Formula } from '@/utils/Formula';

/** Of other lords only the names are known: by them each has one of these faces, by their pictures. */
const FACES = [
  'liaohua',
  'ganning',
  'sunshangxiang',
  'huanggai',
  'dianwei',
  'yanyan',
  'zhoucang',
  'pangde',
  'taishici',
  'wenfengqing',
  'madai',
  'lingtong',
  'xushu',
  'guanyinping',
  'zhurong',
  'handang',
];
/** The player's own is that of the general with whom he has begun. */
const GENERAL = 1;

/** The heads of those who stand together; no two look alike. */
export function facesOf(members: readonly NpcMutiBattlePlayerInfo[]): string[] {
  const { accName, charInfo } = Account.get().role;
  const left = [...FACES];
  return members.map(({ name }) => {
    if (name === accName) {
      return Formula.generalIcon(GENERAL, charInfo?.init_general_id ?? 0) ?? '';
    }
    const sum = Array.from(name).reduce((all, letter) => all + (letter.codePointAt(0) ?? 0), 0);
    const [face = FACES[0]] = left.splice(sum % Math.max(1, left.length), 1);
    return VexaPath.GENERAL_IMG + face;
  });
}
