/*
 * Fills one row of the ranking from an entry and keeps that entry, so that a tap can hand its
 * report to the battle. Ranks 1 to 3 light one of three medals; other ranks use the index label
 * instead.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { Label, Node, ref } from '@/engine';
import type { CrossRankInfo } from '@/network/protocol/ProtocolWorldBoss';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';

/** Row of the damage ranking; a tap plays the fight. */
export class WorldBossRankItemView extends UIView {
  private _lbName = ref(Label);
  private _lbHitValue = ref(Label);
  private _lbIndex = ref(Label, 'rankIndex/lbIndex');
  private _rank1 = ref(Node, 'rank1');
  private _rank2 = ref(Node, 'rank2');
  private _rank3 = ref(Node, 'rank3');

  private _entry: CrossRankInfo | null = null;

  /** A row of a list takes another entry whenever it comes into view again. */
  override init(entry: CrossRankInfo): void {
    this._entry = entry;
    this._lbHitValue.text = inShort(entry.value, 1);
    this._lbName.text = entry.name;
    this._showRank(entry.rank);
    // Removed first, since a reused row could otherwise gather handlers and one tap would start
    // the fight several times.
    this.node.off('touch-end', this._onTouchEnd, this);
    this.node.on('touch-end', this._onTouchEnd, this);
  }

  private _showRank(rank: number): void {
    const medals = [this._rank1, this._rank2, this._rank3];
    for (const [index, medal] of medals.entries()) {
      medal.active = rank === index + 1;
    }
    this._lbIndex.node.active = rank <= 0 || rank > medals.length;
    // Rank 4 is written as a number; 0 or less puts a text in its place.
    this._lbIndex.text = rank > 0 ? rank : getText('world.boss.battle.text09');
  }

  private _onTouchEnd(): void {
    if (this._entry?.report_id) {
      Account.get().role.battle.showBattle(this._entry.report_id, this._entry.report_address);
    }
  }
}
