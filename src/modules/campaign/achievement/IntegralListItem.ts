/*
 * Shows one score reward as a row: the score it needs, what it gives and its picture, with a lit
 * background and two looping lights while isEff is set. The wanted state is kept in _isEff, apart
 * from what is on screen, so that a row switched off and on again gets its light back.
 */
import { VexaPath } from '@/config/VexaPath';
import { groundOf } from '@/core/common/prizeQuality';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { UIItem } from '@/core/common/UIItem';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Label, Node, ref, Sprite, WrapMode } from '@/engine';
import type { CampaignRow } from '@/static_data/CampaignRow';
import { getCostInfo } from '@/static_data/costInfo';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';

export type IntegralReward = NonNullable<CampaignRow['Reward']>[number];

/** Scales of the two lights round the picture. */
const LIGHTS = [0.72, 0.84];

/** A reward for the player's score in a chapter. It lies in light while it waits for him. */
export class IntegralListItem extends UIItem {
  private _key = ref(Label, 'integral_key_txt');
  private _value = ref(Label, 'integral_value_txt');
  private _bg = ref(KitSprite, '');
  private _cell = ref(Node, 'cell');
  private _quality = ref(KitSprite, 'cell/quality');
  private _icon = ref(Sprite, 'cell/icon');

  private _isEff = false;
  private readonly _effects: SingleEffectNode[] = [];

  set isEff(isEff: boolean) {
    this._isEff = isEff;
    this._showLight(isEff);
  }

  override onEnable(): void {
    this._showLight(this._isEff);
  }

  /**
   * Puts out the light but leaves _isEff alone, since onEnable reads it to restore the light.
   */
  override onDisable(): void {
    this._showLight(false);
  }

  showReward(reward: IntegralReward, color: number): void {
    this._key.text = reward.needScore;
    this._value.text = describe(reward);
    for (const { node } of [this._key, this._value]) {
      node.color = color;
    }
    const goods = getCostInfo(reward.costType, reward.value);
    this._quality.part = groundOf(goods);
    showAsyncImage(this._icon, goods.icon);
  }

  private _showLight(isShown: boolean): void {
    this._bg.part = isShown ? 'ui/kit/listRowSelected' : 'ui/kit/listRow';
    // The lights are made at the first need and afterwards just switched, so a row that never
    // shines makes none and repeated calls add no more.
    if (isShown && this._effects.length === 0) {
      this._effects.push(...LIGHTS.map((size) => this._makeLight(size)));
    }
    for (const effect of this._effects) {
      effect.active = isShown;
    }
  }

  private _makeLight(size: number): SingleEffectNode {
    const effect = new SingleEffectNode();
    effect.scale = size;
    this._cell.addChild(effect);
    effect.load(`${VexaPath.EFFECT_UI}QT008`, true, WrapMode.Loop, false);
    return effect;
  }
}

/** The name of the reward, with its amount where there can be more than one; nothing for what no table knows. */
function describe({ costType, value, num = 0 }: IntegralReward): string {
  // For coins, gold and jade, value is itself the amount. For materials, drawings and skill cards,
  // value finds the name and num is the amount, 0 if the row has none.
  const { name } = getCostInfo(costType, value);
  switch (costType) {
    case Kind.COIN:
      return `${getText('dialog.achievement.yinbi')}*${value}`;
    case Kind.GOLD:
      return `${getText('dialog.achievement.jinbi')}*${value}`;
    case Kind.EQUIPMENT:
      return name;
    case Kind.PURPLE_JADE:
    case Kind.ORANGE_JADE:
      // An empty name stays an empty text; without this check it would read "*5" for a value of 5.
      return name && `${name}*${value}`;
    case Kind.MATERIAL:
    case Kind.DRAWING:
    case Kind.SKILL_CARD:
      return name && `${name}*${num}`;
    default:
      return '';
  }
}
