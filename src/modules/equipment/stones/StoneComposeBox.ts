/*
 * Lets the player set how many stones of the next grade to make. Opening keeps the two stones and
 * the number owned, and the buttons all go through _updateShowStr(), which holds the count within
 * what the owned stones allow. Submitting checks the role's level, sends the request and hides the
 * box.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { Toast } from '@/core/common/Toast';
import { UIItem } from '@/core/common/UIItem';
import { Label, Picture, RichText, ref, withCommas } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { canCompose } from '@/rules/rebuild';
import type { AttrStoneRow } from '@/static_data/AttrStoneData';
import { picturePath } from '@/static_data/picturePath';
import { KitSprite } from '@/theme';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';

const NUMBER = 0xfeffaa;

/** Asks how many stones of the next grade are to be made. */
export class StoneComposeBox extends UIItem {
  private _name = ref(Label, 'panel/name');
  private _num = ref(Label, 'panel/num');
  private _quality = ref(KitSprite, 'panel/frame/quality');
  private _icon = ref(Picture, 'panel/frame/icon');
  private _lblHcNum = ref(Label, 'panel/lblHcNum');
  private _tips = ref(RichText, 'panel/tips');

  private _curInfo: AttrStoneRow | null = null;
  private _nextInfo: AttrStoneRow | null = null;
  private _curNum = 0;
  /** Number of stones to compose. */
  private _count = 0;

  /**
   * Shows the box for a stone, the one it turns into, and the number owned, which stays fixed
   * until the next call. The count starts at 1, or at 0 when there are too few stones.
   */
  open(stone: AttrStoneRow, next: AttrStoneRow, num: number): void {
    this._curInfo = stone;
    this._nextInfo = next;
    this._curNum = num;
    this._name.text = stone.name;
    this._num.text = `${getText('dialog.competition.text154')} ${withCommas(num)}`;
    this._quality.part = `ui/kit/cells/${stone.qualityType}`;
    this._icon.path = picturePath(stone.icon);
    this._updateShowStr(1);
    this.node.active = true;
  }

  close(): void {
    this.node.active = false;
  }

  private _updateShowStr(count: number): void {
    const { _curInfo: stone, _nextInfo: next } = this;
    if (!stone || !next) {
      return;
    }
    // Keeps the count whole and between 0 and _most. With 10 stones at 3 apiece _most is 3, so a
    // fourth step up stays at 3 and the text names 3 * 3 = 9 stones used.
    this._count = Math.max(0, Math.min(this._most, Math.floor(count)));
    this._lblHcNum.text = this._count;
    this._tips.text = StringUtil.format(
      getText('1622'),
      StringUtil.rich(this._count * stone.compNum, NUMBER),
      stone.name,
      StringUtil.rich(this._count, NUMBER),
      next.name,
    );
  }

  private get _most(): number {
    // Without a stone, or with a compNum of 0, the division is by infinity and gives 0, so nothing
    // can be made.
    return Math.floor(this._curNum / (this._curInfo?.compNum || Number.POSITIVE_INFINITY));
  }

  _addNum(): void {
    this._updateShowStr(this._count + 1);
  }

  _downNum(): void {
    this._updateShowStr(this._count - 1);
  }

  _maxNum(): void {
    this._updateShowStr(this._most);
  }

  _submitHc(): void {
    const { _curInfo: stone, _nextInfo: next, _count: num } = this;
    // The level needed is that of the stone to be made, not of those used up. The box stays open
    // after this toast.
    if (next && !canCompose(next.level, Account.get().role.level)) {
      const { Duration, ToastType, Position, ToastColor } = Toast;
      const text = getText('dialog.intensify.text111');
      Toast.ShowText(text, Duration.LONG, ToastType.MORE, Position.CENTER, ToastColor.GREEN);
      return;
    }
    if (stone && num > 0) {
      // The answer awaited is the list of stones itself. A count of 0 sends nothing and only
      // closes the box.
      ask(Protocol.C_2_S_ATT_STONE_MIX, { id: stone.ident, num }, Protocol.S_2_C_ATT_STONE_INFO);
    }
    this.close();
  }
}
