/*
 * Writes a member's name on a tablet, one character below the other, and passes a tap to the host
 * with the tablet itself. `init` stores `_isOwn` before it calls `unSelected`, which picks the
 * face by it. The tablet does not remember whether it is selected, so the host has to switch the
 * faces.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Picture, ref } from '@/engine';
import type { ProtocolCorpBattlePlayerInfo as Member } from '@/network/protocol/ProtocolWorld';
import { postOfMember } from './postOfMember';

interface Host {
  onMemberSelected(item: CorpBattleSignInMemberItemView): void;
}

const FACES = 'ui/scenes/corps_muster/tablet/';
/** Number of characters that fit on a tablet; longer names are drawn smaller. */
const FITTING = 5;
const SIZE = 20;

/** Name tablet of a member on the sign-up board. */
export class CorpBattleSignInMemberItemView extends UIItem {
  private _face = ref(Picture, 'face');
  private _name = ref(Label, 'name');

  private _parent: Host | null = null;
  private _member: Member | null = null;
  private _isOwn = false;

  get member(): Member | null {
    return this._member;
  }

  override init(parent: Host, member: Member, isOwn: boolean): void {
    this._parent = parent;
    this._member = member;
    this._isOwn = isOwn;
    const letters = [...member.name];
    // Up to five characters keep size 20; eight give 20 * 5 / 8 = 12.5, rounded to 13. An empty
    // name divides by zero, and `min` turns that Infinity into 1.
    const size = Math.round(SIZE * Math.min(1, FITTING / letters.length));
    Object.assign(this._name, { fontSize: size, lineHeight: size + 2, text: letters.join('\n') });
    this._name.node.color = postOfMember(member.position_id).color;
    this.unSelected();
  }

  selected(): void {
    this._face.path = `${FACES}chosen`;
  }

  unSelected(): void {
    this._face.path = `${FACES}${this._isOwn ? 'own' : 'plain'}`;
  }

  onTap(): void {
    this._parent?.onMemberSelected(this);
  }
}
