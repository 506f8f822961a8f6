import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { Formula } from '@/utils/Formula';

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

  /** Updates the faces by the names of the present members. */
  meet(names: readonly string[]): void {
    const known = names.flatMap((name) => this._heads.get(name) ?? []);
    const free = FACES.map((face) => VexaPath.GENERAL_IMG + face).filter(
      (head) => !known.includes(head),
    );
    this._heads = new Map(
      names.map((name) => [name, this._heads.get(name) ?? choose(name, free)] as const),
    );
  }

  headOf(name: string): string {
    return this._heads.get(name) ?? '';
  }
}

function choose(name: string, free: string[]): string {
  const { accName, charInfo } = Account.get().role;
  if (name === accName) {
    return Formula.generalIcon(GENERAL, charInfo?.init_general_id ?? 0) ?? '';
  }
  const sum = Array.from(name).reduce((all, letter) => all + (letter.codePointAt(0) ?? 0), 0);
  return free.splice(sum % Math.max(1, free.length), 1)[0] ?? '';
}
