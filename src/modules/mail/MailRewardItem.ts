/*
 * Shows one reward of a mail as a picture with a short number, and hangs a tip on the picture.
 * initData keeps the values for the tip, while initItem fills picture, ground and number from
 * arguments of its own. start chooses the tip by the fields that initData sets, so initData has to
 * run before it.
 */
import { EquipmentData } from '@/cache/equipment/EquipmentData';
import { CommonTips } from '@/core/common/CommonTips';
import { groundOf } from '@/core/common/prizeQuality';
import { UIItem } from '@/core/common/UIItem';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Label, ref, Sprite } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** Kinds whose rewards name a thing and how many of it there are. */
const COUNTED: ReadonlySet<Kind> = new Set([
  Kind.RARE,
  Kind.ATTACK,
  Kind.DEFENSE,
  Kind.PRIVATES,
  Kind.ATTSTONE,
  Kind.MATERIAL,
  Kind.DRAWING,
  Kind.REINFORCED,
  Kind.SEAFOOD,
  Kind.SKILL_CARD,
  Kind.STONE,
  Kind.EX_DRAWING,
  Kind.ELITE_FORCE1,
  Kind.ELITE_FORCE2,
  Kind.ELITE_FORCE3,
  Kind.MILITARY_BOOK_EXP,
  Kind.MILITARY_BOOK_FRAGS,
]);

/** A reward that came with a mail. A tap explains it. */
export class MailRewardItem extends UIItem {
  private _quality = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'icon');
  private _numVal = ref(Label, 'num_val');

  private _type = Kind.EMPTY;
  private _id = 0;
  private _count = 0;
  /** A weapon or whatever else a general wears, with the rates that it has. */
  private _equipment: EquipmentData | null = null;

  /** Takes what the tip shows. */
  initData(type: string, params: readonly string[]): void {
    // The defaults apply to missing values only: ['7'] gives id 7 and count 0, but text that is no
    // number gives NaN. A kind that is neither equipment nor in COUNTED leaves both fields at 0.
    const [id = 0, count = 0] = params.map(Number);
    this._type = Number(type);
    if (this._type === Kind.EQUIPMENT) {
      this._id = id;
      this._equipment = wornItem(id, params);
    } else if (COUNTED.has(this._type)) {
      this._id = id;
      this._count = count;
    }
  }

  initItem(goods: CostInfoData, count: number): void {
    this._numVal.text = `x${inShort(count)}`;
    this._quality.part = groundOf(goods);
    showAsyncImage(this._icon, goods.icon);
  }

  override start(): void {
    const path = StaticDataUtil.getTipsPfb(this._type, this._id);
    if (path) {
      const tips = this._icon.node.addComponent(CommonTips);
      // The equipment is a fourth parameter only where there is one; it is settled here, while the
      // other three are read when the tip asks.
      const record = this._equipment ? [this._equipment] : [];
      tips.pfbFun = () => path;
      tips.paramFun = () => [this._type, this._id, this._count, ...record];
    }
  }
}

/**
 * Gives null for a type outside the range from weapon to jewelry, both ends included.
 */
function wornItem(id: number, params: readonly string[]): EquipmentData | null {
  const item = EquipmentData.ofKind(id);
  if (item.type < ITEM_TYPE.ITEM_WEAPON || item.type > ITEM_TYPE.ITEM_JEWELRY) {
    return null;
  }
  // The rates begin at the fourth value: 40,1,0,5,3,2 gives crit 5, beat back 3 and injure 2.
  const [crit = 0, beatBack = 0, decInjure = 0] = params.slice(3).map(Number);
  item.critRateVal = crit;
  item.beatBackRateVal = beatBack;
  item.decInjureRateVal = decInjure;
  return item;
}
