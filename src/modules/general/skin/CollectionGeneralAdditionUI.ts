/*
 * Fills a small panel with two lists of bonuses: one from the effects that the caller hands over,
 * one from the effects of a single skin. Both lists pass through the same formatter, so their
 * entries look alike. A tap on the mask closes the panel.
 */
import { UIView } from '@/core/common/UIView';
import { Node, RichText, ref } from '@/engine';
import type { SkinEffect } from '@/network/protocol/ProtocolGeneral';
import type { GeneralSkinData } from '@/static_data/GeneralSkinData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';

const NAME = 0xffffb0;
const VALUE = 0xed7516;

/** Bonuses of all collected skins of a general, and the share of the worn one. */
export class CollectionGeneralAdditionUI extends UIView {
  private _mask = ref(Node, 'mask');
  private _allStatusLb = ref(RichText, 'panel/allStatusLb');
  private _statusLb = ref(RichText, 'panel/statusLb');

  override onLoad(): void {
    super.onLoad();
    this._mask.on('touch-end', this.disposeSelf, this);
  }

  override init(skin: GeneralSkinData | null, all: readonly SkinEffect[]): void {
    const own = Object.values(skin?.effectsObj ?? {});
    this._allStatusLb.text = all
      .map(({ effectId, effectValue }) => describe(effectId, effectValue))
      .join('');
    // Without a skin, or with one that has no effects, the joined text is empty and the fallback
    // text takes its place. The list above has no such fallback and stays blank.
    this._statusLb.text =
      own.map(({ ident, value }) => describe(ident, value)).join('') ||
      getText('world.nocityfeature');
  }
}

function describe(type: number, value: number): string {
  const name = StaticData.instance.types.getEffectTypeName(type);
  return `${StringUtil.rich(name, NAME)} + ${StringUtil.rich(value, VALUE)}   `;
}
