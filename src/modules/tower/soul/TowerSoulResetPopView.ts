/*
 * Shows the price of both ways to reset the souls and sends the request for the one chosen. init
 * must come before start, since the prices and the check for a soul above level 0 rest on the
 * levels it stores. The view closes once either of two answers arrives.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { View } from '@/core/common/View';
import { writeText } from '@/core/common/writeText';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, ref, refs } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { priceOfReset, SoulReset } from '@/rules/souls';
import { INK } from '@/theme';
import { getResourceNum } from '@/utils/holdings';
import { levelText } from '@/utils/levelText';
import { warn } from '@/utils/warn';
import { lockTimeOf } from './lockTimeOf';

/**
 * These values double as indices into _prices and _buttons, so both lists must keep the same
 * order.
 */
const KINDS = [SoulReset.BY_CHANCE, SoulReset.EVENLY];
const LACKING: Partial<Record<Kind, string>> = {
  [Kind.COIN]: 'maincity.dialog.error2',
  [Kind.GOLD]: 'goldNotEnough',
};

/** Offers to deal the experience of all souls anew. */
export class TowerSoulResetPopView extends View {
  /** Prices in the order of `SoulReset`. */
  _prices = refs(Label);
  _buttons = refs(Button);

  private _locked = ref(Node, 'panel/locked');

  private _levels: readonly number[] = [];

  /** Gets the levels of the souls by their numbers, from 1 on. */
  override init(lvlData: Iterable<readonly [soul: number, level: number]>): void {
    // The levels are walked twice, here and in the loop below, so the caller must pass something
    // that can be iterated again, such as a Map; a spent generator would leave the labels
    // unwritten.
    this._levels = [...lvlData].map(([, level]) => level);
    for (const [soul, level] of lvlData) {
      writeText(this.node, `panel/soul${soul}/lv`, levelText(level));
    }
  }

  override start(): void {
    super.start();
    const { soulInfo } = Account.get().role.general;
    const isLocked = lockTimeOf(soulInfo?.astrology ?? 0) !== 0;
    const isAwake = this._levels.some((level) => level > 0);
    this._locked.active = isLocked;
    for (const kind of KINDS) {
      const { costType, value } = priceOfReset(kind, this._levels);
      this._prices[kind].text = value;
      // A price out of reach changes just the ink. The button stays live, and onReset explains
      // what is lacking.
      this._prices[kind].node.color = value > getResourceNum(costType) ? INK.loss : INK.gold;
      // There is nothing to reset while all levels are 0, and a lock that is still counting down
      // shuts the buttons like a closed one.
      this._buttons[kind].interactable = isAwake && !isLocked;
    }
  }

  onReset(_event: unknown, type: string): void {
    const kind = Number(type);
    // Worked out again at the tap, because the player's holdings may have changed since start.
    const { costType, value } = priceOfReset(kind, this._levels);
    if (value > getResourceNum(costType)) {
      warn(LACKING[costType as Kind] ?? '');
      return;
    }
    // Some servers tell only how the souls stand now.
    ask(
      Protocol.C_2_S_GENERAL_SOUL_RESET,
      { resetType: kind },
      [Protocol.S_2_C_GENERAL_SOUL_RESET, Protocol.S_2_C_GENERAL_SOUL_INFO],
      { onAnswer: () => this.isValid && this.disposeSelf() },
    );
  }

  onRules(): void {
    UIManager.instance.open(ViewModule.TOWER_SOUL_RULE_VIEW);
  }
}
