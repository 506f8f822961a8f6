/*
 * Fills one row from the item given to init and keeps that item, so refresh can read its isFinish
 * and isGot flags again. A click sends a request through ask; nothing here sets the flags, so the
 * row changes only when refresh or stamp is called afterwards.
 */
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { Label, Node, prefabRef, RichText, ref, tween } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { WorldBossAchieveRewardItem } from '@/static_data/WorldBossAchieveRewardItem';
import { getText } from '@/utils/getText';
import { showRewards } from './showRewards';

const FADED = 110;

/** A damage achievement: what it asks for, what it brings, and how the player stands with it. */
export class WorldBossAchieveRowView extends UIView {
  _cellPrefab = prefabRef();

  private _name = ref(RichText, 'name');
  private _share = ref(Label, 'share');
  private _double = ref(Node, 'double');
  private _rewards = ref(Node, 'rewards');
  private _getBtn = ref(Node, 'getBtn');
  private _notFinish = ref(Node, 'notFinish');
  private _got = ref(Node, 'got');
  private _ready = ref(Node, 'ready');

  private _item: WorldBossAchieveRewardItem | null = null;

  override init(item: WorldBossAchieveRewardItem): void {
    this._item = item;
    const { value, rate, rewards } = item;
    // A value of 5 is shown as "5%"; 0 selects the other text and leaves the share empty.
    this._name.text = getText(value > 0 ? 'world.boss.reach' : 'world.boss.first');
    this._share.text = value > 0 ? `${value}%` : '';
    this._double.active = rate > 0;
    showRewards(this._rewards, this._cellPrefab, rewards);
    this._getBtn.on('click', this._onGet, this);
    this.refresh();
  }

  refresh(): void {
    if (!this._item) {
      return;
    }
    const { isFinish, isGot } = this._item;
    // Finished but not drawn shows the button and the ready mark; once isGot is true, both vanish
    // and the rewards fade to 110.
    const canGet = isFinish && !isGot;
    this._ready.active = canGet;
    this._getBtn.active = canGet;
    this._notFinish.active = !isFinish;
    this._got.active = isGot;
    this._rewards.opacity = isGot ? FADED : 255;
  }

  /** The stamp comes down on it. */
  stamp(): void {
    // Comes first because it makes the stamp visible, provided isGot is already true in the item.
    this.refresh();
    this._got.scale = 1.6;
    tween(this._got).to(0.18, { scale: 1 }).start();
  }

  private _onGet(): void {
    if (this._item) {
      const { ident, rate } = this._item;
      ask(
        Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD,
        { ident, is_double: Number(rate > 0) },
        Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD,
        { refusal: Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_PLAYER_INFO },
      );
    }
  }
}
