/*
 * Shows one rank, with a medal for the first places and a number for the others. A row is set up
 * by init and then filled by refresh, which does not touch the medal; a row that is used again for
 * another rank therefore needs both calls, in that order.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Picture, ref } from '@/engine';
import type { CrossRankInfo } from '@/network/protocol/ProtocolBorrowArrow';
import { getText } from '@/utils/getText';

/** Row of the merit ranking. */
export class BorrowArrowRankItem extends UIItem {
  /** The medals of the first places. */
  _rankBgFrames: readonly string[] = [];

  private _rankBg = ref(Picture, 'rank_bg');
  private _num = ref(Label, 'num');
  private _name = ref(Label, 'name');
  private _value = ref(Label, 'value');

  /** Shows an empty rank. */
  override init(position: number): void {
    // Ranks start at 1 and frames at 0. With 3 frames, rank 3 takes the last one, and rank 4 finds
    // none and shows its number.
    const medal = this._rankBgFrames[position - 1];
    this._rankBg.path = medal ?? '';
    this._rankBg.node.active = medal !== undefined;
    this._num.node.active = medal === undefined;
    this._num.text = position;
    this._value.text = getText('borrow.arrow.rank.military', '--');
  }

  refresh({ rank, name, serverName, value }: CrossRankInfo): void {
    this._num.text = rank;
    this._name.text = `[${serverName}]${name}`;
    // A value of 0 is shown as a dash, too.
    this._value.text = getText('borrow.arrow.rank.military', value || '--');
  }
}
