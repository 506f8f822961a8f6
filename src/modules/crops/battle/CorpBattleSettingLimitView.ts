/*
 * Edits the limit for sign-ups, starting from what the server holds: `open` asks for it, and only
 * the answer makes the form visible through `init`. The level is kept in the text of the input box
 * and the post in `_positionId`. Typing and the step buttons both end in `_setLevel`, which keeps
 * the number in range. `onSure` sends both values and closes the form without waiting for an
 * answer.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { EditBox, Label, Node, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { postOfMember } from './postOfMember';

const LEVEL_MIN = 0;
const LEVEL_MAX = 999;
const STEP = 10;
const STAYS_HOME = 90;

/** Form for the lowest level and post that may sign up for battles. */
export class CorpBattleSettingLimitView extends UIItem {
  private _level = ref(EditBox, 'bg/level');
  private _post = ref(Label, 'bg/position');
  private _posts = ref(Node, 'bg/posts');

  private _positionId = 0;

  /** Opens the form with what holds now. */
  open(): void {
    const { cropsId: corp_id } = Account.get().role.crops;
    ask(Protocol.C_2_S_GET_MUTI_BATTLE_LIMIT, { corp_id }, Protocol.S_2_C_GET_MUTI_BATTLE_LIMIT, {
      onAnswer: (limit) => this.init(limit),
    });
  }

  override init({ level, position_id }: Answers['S_2_C_GET_MUTI_BATTLE_LIMIT']): void {
    this.node.active = true;
    this._setLevel(level);
    this.onSetNewPosition(position_id);
  }

  onSetNewPosition(positionId: number): void {
    this._positionId = positionId;
    const { name, color } = postOfMember(positionId);
    this._post.text = name;
    this._post.node.color = color;
    // The index of a child is its post id. With `positionId` 2, the nodes from 3 on are dimmed and
    // node 2 alone shows its selection mark.
    for (const [post, node] of this._posts.children.entries()) {
      node.opacity = post > positionId ? STAYS_HOME : 255;
      node.find('head/selection')!.active = post === positionId;
    }
  }

  onPost(_: unknown, post: string): void {
    this.onSetNewPosition(Number(post));
  }

  private _setLevel(level: number): void {
    // `|| 0` turns the NaN of an unreadable entry into 0. A step up from 995 gives 1005 and is cut
    // to 999; a step down from 4 gives -6 and becomes 0.
    this._level.text = String(Math.min(LEVEL_MAX, Math.max(LEVEL_MIN, level || 0)));
  }

  onLevel(): void {
    this._setLevel(Number.parseInt(this._level.text, 10));
  }

  onAdd(): void {
    this._setLevel(Number(this._level.text) + STEP);
  }

  onReduce(): void {
    this._setLevel(Number(this._level.text) - STEP);
  }

  onSure(): void {
    Connection.get().send(Protocol.C_2_S_SET_MUTI_BATTLE_LIMIT, {
      corp_id: Account.get().role.crops.cropsId,
      level: Number(this._level.text),
      position_id: this._positionId,
    });
    this.close();
  }

  close(): void {
    this.node.active = false;
  }
}
