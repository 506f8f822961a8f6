/*
 * Shows a push gift page for a stage of supremacy and plays its entrance. The title picture first
 * follows the player's current stage, and loadData then replaces it by the stage of the gift.
 * showEnterEff either starts the effects and moves the parts in through enter, or stops both
 * effects and puts the background back to full size and opacity.
 */
import { Account } from '@/cache/account/Account';
import type { PushGiftData } from '@/cache/activity/PushGiftData';
import { VexaPath } from '@/config/VexaPath';
import { Animator, ease, Node, ref, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';
import { enter } from './enter';
import { PushGiftPage } from './PushGiftPage';

/** A gift for a stage of supremacy, which somebody hands over. */
export class SupremacyPushGiftInfoUI extends PushGiftPage {
  private _effNode = ref(Node, 'mainNode/effNode');
  private _discountEff = ref(Animator, 'mainNode/effNode/discountEff');
  private _fireEff = ref(Animator, 'mainNode/effNode/fireEff');
  private _bg = ref(Node, 'mainNode/bg');
  private _titleName = ref(Sprite, 'mainNode/titleName');
  private _titleHead = ref(Node, 'mainNode/titleHead');
  private _girl = ref(Node, 'mainNode/girl');

  override onLoad(): void {
    super.onLoad();
    this._showTitle(Account.get().role.supremacy.curState);
  }

  override loadData(gift: PushGiftData): void {
    this._showTitle(gift.limitLevel);
    super.loadData(gift);
  }

  override showEnterEff(isPlaying: boolean): void {
    if (!isPlaying) {
      Object.assign(this._bg, { scale: 1, opacity: 255 });
      this._end(this._fireEff);
      this._end(this._discountEff);
      this._effNode.active = false;
      return;
    }
    this._effNode.active = true;
    this._begin(this._discountEff);
    this._letIn();
  }

  private _showTitle(stage: number): void {
    // A stage of 0 falls back to 1, so that the path ends in ui_d_1120_1 and not in a 0.
    const path = `${VexaPath.IMAGE_PUSH_GIFT}ui_d_1120_${stage || 1}`;
    showAsyncImage(this._titleName, path);
  }

  private _letIn(): void {
    // The delays chain the steps: background and girl are whole at 0.15 s, when strip, button and
    // fire begin, and the head of the title arrives at 0.35 + 0.4 = 0.75 s, just when the name
    // sets out.
    const small = { scale: 0.8, opacity: 0 };
    const whole = { scale: 1, opacity: 255 };
    const seen = { opacity: 255 };
    enter(this._bg, small, 0, [0.15, whole]);
    enter(this._girl, small, 0, [0.15, whole]);
    enter(this._strip.node, { opacity: 0 }, 0.15, [0.2, seen]);
    enter(
      this._btnBuy.node,
      { scale: 0.6, opacity: 0 },
      0.15,
      [0.1, { scale: 1.2, ...seen }, ease.sineIn],
      [0.1, { scale: 1 }],
    );
    enter(this._titleHead, { x: 48, opacity: 0 }, 0.35, [0.4, { x: 78, ...seen }]);
    enter(this._titleName.node, { x: 185, opacity: 0 }, 0.75, [0.4, { x: 165, ...seen }]);
    this.scheduleOnce(() => this._begin(this._fireEff), 0.15);
  }

  private _begin(effect: Animator): void {
    effect.node.active = true;
    effect.play();
  }

  private _end(effect: Animator): void {
    effect.stop();
    effect.node.active = false;
  }
}
