import { Account } from '@/cache/account/Account';
import { isPlayer } from '@/cache/account/isPlayer';
import { VexaPath } from '@/config/VexaPath';
import { Formula } from '@/utils/Formula';
import type { Member } from './members';

/** Pictures for lords of whom only the name is known. */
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

/** Faces of the members. Each keeps his own, and those who stand together differ. */
export class MemberFaces {
  private _heads: ReadonlyMap<string, string> = new Map();

  /** Updates the faces for the present members. */
  meet(members: readonly Member[]): void {
    const known = members.flatMap((member) => this._heads.get(keyOf(member)) ?? []);
    const free = FACES.map((face) => VexaPath.GENERAL_IMG + face).filter(
      (head) => !known.includes(head),
    );
    this._heads = new Map(
      members.map((member) => [keyOf(member), this.headOf(member) || choose(member, free)]),
    );
  }

  headOf(member: Member): string {
    return this._heads.get(keyOf(member)) ?? '';
  }
}

const keyOf = ({ name, server_id }: Member): string => `${server_id} ${name}`;

function choose(member: Member, free: string[]): string {
  if (isPlayer(member.name, member.server_id)) {
    const { charInfo } = Account.get().role;
    return Formula.generalIcon(GENERAL, charInfo?.init_general_id ?? 0) ?? '';
  }
  const letters = Array.from(member.name);
  const sum = letters.reduce((all, letter) => all + (letter.codePointAt(0) ?? 0), 0);
  return free.splice(sum % Math.max(1, free.length), 1)[0] ?? '';
}
