/*
 * Draws one place of the skin page in one of three states: an owned skin with its gains, a missing
 * skin with its source, or an empty scroll. The owner calls showNone first, which switches between
 * the two halves, and then loadData or showVeiled. Using a skin just sends a request; the marks
 * move when the owner loads the data again after the answer.
 */
import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { Label, Node, ref, Sprite, withCommas } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { BASE_LOOK } from '@/rules/heroLooks';
import type { GeneralData } from '@/static_data/GeneralData';
import type { GeneralSkinData } from '@/static_data/GeneralSkinData';
import { StaticData } from '@/static_data/StaticData';
import { QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { informOf } from '@/utils/inform';
import { markedText } from '@/utils/markedText';
import { chestWithLook } from './chestWithLook';
import { figurePath } from './figurePath';
import { isWorn } from './isWorn';

/** A look of a general as a painting on a scroll. One that the player has still to win is a shadow. */
export class CollectionGeneralItem extends UIItem {
  private _hasNode = ref(Node, 'hasNode');
  private _noneNode = ref(Node, 'noneNode');
  private _icon = ref(Sprite, 'hasNode/icon');
  private _name = ref(Label, 'hasNode/name');
  private _gains = ref(Label, 'hasNode/gains');
  private _selected = ref(Node, 'hasNode/d1320');
  private _chooseBg = ref(Node, 'hasNode/chooseBg');
  private _usingNode = ref(Node, 'hasNode/usingNode');
  private _btnUse = ref(Node, 'hasNode/btnUse');
  private _furled = ref(Node, 'noneNode/furled');
  private _veiled = ref(Node, 'noneNode/veiled');
  private _shadow = ref(Sprite, 'noneNode/veiled/icon');
  private _veiledName = ref(Label, 'noneNode/veiled/name');
  private _source = ref(Label, 'noneNode/veiled/source');

  /**
   * The last owned skin that was loaded. showNone and showVeiled leave it and the general as they
   * are.
   */
  private _skin: GeneralSkinData | null = null;
  private _general: GeneralData | null = null;

  get curSkinData(): GeneralSkinData | null {
    return this._skin;
  }

  get curGeneralData(): GeneralData | null {
    return this._general;
  }

  /**
   * This also furls the scroll, so showVeiled has to come after it; the other way round the
   * missing skin would be hidden again.
   */
  showNone(isNone: boolean): void {
    this._hasNode.active = !isNone;
    this._noneNode.active = isNone;
    this.showVeiled(null);
  }

  /** Shows a missing skin, and where it can be won. */
  showVeiled(skin: GeneralSkinData | null): void {
    this._veiled.active = skin !== null;
    this._furled.active = skin === null;
    if (skin) {
      this._veiledName.text = skin.name;
      this._source.text = chestWithLook(skin.ident);
      showAsyncImage(this._shadow, figurePath(skin.iconFile));
    }
  }

  loadData(skin: GeneralSkinData, general: GeneralData): void {
    this._skin = skin;
    this._general = general;
    // The base look takes its quality and head picture from the general himself, while any other
    // skin brings its own.
    const isOwn = skin.skinType === BASE_LOOK;
    const quality = isOwn ? general.quality_type : skin.qualityType;
    const head = isOwn ? general.norIconFile : skin.iconFile;
    showAsyncImage(this._icon, figurePath(head));
    this._name.text = skin.name;
    this._name.node.color = QUALITY_INK[quality];
    this._gains.text = gainsOf(skin);
    this.showSelect(isWorn(skin, general));
  }

  showSelect(isSelected: boolean): void {
    // The three marks and the use button exclude each other, so a worn skin offers no button.
    for (const mark of [this._selected, this._chooseBg, this._usingNode]) {
      mark.active = isSelected;
    }
    this._btnUse.active = !isSelected;
  }

  onUse(): void {
    const { _skin: skin, _general: general } = this;
    if (!skin || !general) {
      return;
    }
    // A general below the quality of the skin gets a message that names the needed quality, and no
    // request goes out.
    if (general.quality_type < skin.qualityType) {
      const { types } = StaticData.instance;
      const quality = [types.getQualityHtmlColor, types.getQualityName];
      // The two getters were taken off their object, so call gives them back their receiver. The
      // order matters: colour first, then name, as the text expects them.
      const words = quality.map((read) => read.call(types, skin.qualityType));
      const text = markedText('child.purple.text22', ...words);
      informOf(text);
      return;
    }
    if (general.general_skin_id === skin.ident) {
      return;
    }
    // Going back to the base look is sent as skinId 0, the value that isWorn reads as no other
    // skin. Another look is sent by its ident, such as 613.
    ask(
      Protocol.C_2_S_GENERAL_EXTRA_SKIN_USE,
      {
        skinId: skin.skinType === BASE_LOOK ? 0 : skin.ident,
        generalId: general.id,
      },
      Protocol.S_2_C_GENERAL_EXTRA_SKIN_USE,
    );
  }
}

/** Bonuses of a worn skin in short words. */
function gainsOf({ leader, strength, intellect }: GeneralSkinData): string {
  const { types } = StaticData.instance;
  const gains: [type: EFFECT_TYPE, value: number][] = [
    [EFFECT_TYPE.LEADER, leader],
    [EFFECT_TYPE.ATTACK, strength],
    [EFFECT_TYPE.MENTAL, intellect],
  ];
  // Gains of zero drop out: a leader of 0, strength of 12 and intellect of 0 leave one entry that
  // ends in +12.
  return gains
    .filter(([, value]) => value > 0)
    .map(([type, value]) => `${types.getEffectTypeName(type)}+${withCommas(value)}`)
    .join('  ');
}
