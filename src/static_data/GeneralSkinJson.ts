import { BASE_LOOK } from '@/rules/heroLooks';
import { BaseStaticDataJson } from './BaseStaticDataJson';
import { GeneralSkinData, type GeneralSkinRow } from './GeneralSkinData';

/** The looks that generals can wear. */
export class GeneralSkinJson extends BaseStaticDataJson<GeneralSkinRow> {
  static readonly FILE_NAME = 'GeneralSkin';
  protected readonly topKey = 'General';

  getGeneralDataBySkin(skinId: number): GeneralSkinData | null {
    const row = this.getItemById(skinId);
    return row && new GeneralSkinData(row);
  }

  /** Skins for the generals of a link group. */
  getSkinsOf(linkId: number): GeneralSkinData[] {
    return Object.values(this.json)
      .filter((row) => row.skinType !== BASE_LOOK && row.generalId === linkId)
      .map((row) => new GeneralSkinData(row));
  }

  /** The look that the generals of a link group are born with. */
  getBaseSkinById(linkId: number): GeneralSkinData | null {
    const rows = Object.values(this.json);
    const base = rows.find((row) => row.skinType === BASE_LOOK && row.generalId === linkId);
    return base ? new GeneralSkinData(base) : null;
  }
}
