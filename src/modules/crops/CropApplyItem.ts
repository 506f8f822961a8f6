/*
 * Fills a list row from an applicant of whom perhaps just the id is known yet. Each call of _show
 * sets all fields again, with empty texts where details are missing, so a row that changes to
 * another applicant keeps nothing of the one before.
 */
import type { CropApplyMemberInfo } from '@/cache/crops/CropApplyMemberInfo';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { Label, Node, Picture, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';
import { CropsRow } from './CropsRow';

/**
 * The remainder gives pictures 0 to 5: id 14 gets 14 % 6 = 2. As it depends on the id alone, an
 * applicant looks the same wherever the function is used.
 */
const LOOKS = 6;

/** Number of an applicant's picture, for the list and for the queue at the gate. */
export const lookOfApplicant = (id: number): number => id % LOOKS;

/** List row of an applicant. */
export class CropApplyItem extends CropsRow<CropApplyMemberInfo> {
  protected readonly _menuId = MOUDLE_TYPE.MOUDLE_CROP_APPLY;
  protected readonly _aside = ref(Label, 'locationLb');

  private _head = ref(Node, 'head');
  private _face = ref(Picture, 'head/icon');
  private _name = ref(Label, 'nameLb');
  private _level = ref(Label, 'lvLb');
  private _contribution = ref(Label, 'contributionLb');
  private _office = ref(Label, 'officeLb');

  protected _show(applicant: CropApplyMemberInfo): void {
    const { isLoaded, acc_id, province_id, area_zone_index, prestige } = applicant;
    const { worldMap, prestigeConfig } = StaticData.instance;
    this._head.active = isLoaded;
    // The path needs no details and can be set while the head is still hidden.
    this._face.path = `ui/scenes/corps_apply/head/${lookOfApplicant(acc_id)}`;
    this._name.text = applicant.name;
    this._level.text = isLoaded ? applicant.level : '';
    this._contribution.text = isLoaded ? inShort(applicant.contribute) : '';
    // A prestige for which no office is found leaves the label empty.
    this._office.text = isLoaded ? (prestigeConfig.getOfficerByExp(prestige)?.name ?? '') : '';
    this._aside.text = isLoaded
      ? worldMap.getWorldName(province_id) + area_zone_index + getText('dialog.cg.text3')
      : '';
  }
}
