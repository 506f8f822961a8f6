import type { CDTimeEnum } from '@/core/enum/GameEnum';
import {
  COLOR_STYLE,
  type COUNTRY_TYPE,
  type GOLD_PAY_TYPE,
  type MAX_LIMIT,
} from '@/core/enum/TypeEnum';
import { priceOfTime } from '@/rules/countdowns';
import { type Group, type KeyedRows, rowOf } from './BaseStaticDataJson';
import { parseColor, WHITE } from './color';
import { StaticDataInfo } from './StaticDataInfo';
import type {
  AttackCountRow,
  CostTypeRow,
  NamedRow,
  ThreeValueRow,
  TypeSections,
} from './TypeSections';

/** Display of a value: the name of its grade, and the grade's colour. */
export interface Grade {
  name: string;
  color: number;
}

type TypesFile = {
  [Section in keyof TypeSections]: Group<'Type', KeyedRows<TypeSections[Section]>>;
};

/** Quality colours that are readable on light dialogue paper. */
const DIALOG_COLORS = [
  0xffffff, 0x4b6262, 0x2e8aa8, 0x1a724c, 0x9c9e19, 0xc11e3c, 0x8938da, 0xbd6632, 0xce881a,
  0xc95c13, 0xd33d3d, 0xb48017, 0xbb982f, 0xac8d50, 0xb29355, 0xaf8153,
];

type NamedSection = {
  [Section in keyof TypeSections]: TypeSections[Section] extends NamedRow ? Section : never;
}[keyof TypeSections];

/** The small enumerations of the game that carry a name, a colour, an icon or a value. */
export class Type extends StaticDataInfo<TypesFile> {
  static readonly FILE_NAME = 'Types';

  // ---- Sections -------------------------------------------------------------------------------

  getTypesByKey<Section extends keyof TypeSections>(section: Section) {
    return this._data[section][0].Type;
  }

  getTypesByKeyAndIdent<Section extends keyof TypeSections>(section: Section, id: number | string) {
    return rowOf<TypeSections[Section]>(this.getTypesByKey(section), id);
  }

  getTypeInfo<Section extends keyof TypeSections>(section: Section) {
    return this.getTypesByKey(section);
  }

  getTypeInfoById<Section extends keyof TypeSections>(id: number | string, section: Section) {
    return this.getTypesByKeyAndIdent(section, id);
  }

  // ---- Colours and grades ---------------------------------------------------------------------

  getQualityColor(quality: number, style = COLOR_STYLE.DEFAULT): number {
    if (style === COLOR_STYLE.STYLE_DLG) {
      return DIALOG_COLORS[quality] ?? WHITE;
    }
    return parseColor(this.getItemQuality(quality)?.color);
  }

  /** The quality colour for rich text. */
  getQualityHtmlColor(quality: number): string {
    return htmlColor(this.getQualityColor(quality));
  }

  getQualityName(quality: number): string {
    return this.getItemQuality(quality)?.name ?? '';
  }

  getItemQuality(quality: number) {
    return this.getTypesByKeyAndIdent('ItemQuality', quality);
  }

  getAttackQuality(rate: number): Grade {
    return this.getAttackAndRecoveryQuality(rate, 'AttackQuotiety');
  }

  getRecoveryQuality(rate: number): Grade {
    return this.getAttackAndRecoveryQuality(rate, 'RecoveryQuotiety');
  }

  getAttackAndRecoveryQuality(
    value: number,
    section: 'AttackQuotiety' | 'RecoveryQuotiety' = 'AttackQuotiety',
  ): Grade {
    const rows = Object.values(this.getTypesByKey(section));
    const grade = rows.find((row) => Number(row.min) <= value && value < Number(row.max));
    return grade
      ? { name: grade.name, color: parseColor(grade.color) }
      : { name: 'E', color: WHITE };
  }

  /** The grade of a base value; nothing when it lies below every grade. */
  getBaseValueNameAndColor(value: number): Partial<Grade> {
    return this._gradeOf(value, Object.values(this.getTypesByKey('ThreeValue')));
  }

  /** The grade of a growth value. */
  getIncValueNameAndColor(value: number): Partial<Grade> {
    return this._gradeOf(value, Object.values(this.getTypesByKey('ThreeGrowUp')));
  }

  private _gradeOf(value: number, grades: ThreeValueRow[]): Partial<Grade> {
    const top = grades[grades.length - 1];
    const grade =
      value >= Number(top.maxValue)
        ? top
        : grades.find((row) => Number(row.minValue) <= value && value <= Number(row.maxValue));
    if (!grade) {
      return {};
    }
    // Two grades share a quality; the first four have the lowest.
    const quality = Math.floor((grade.ident - 1) / 2) || 1;
    return { name: grade.name, color: this.getQualityColor(quality) };
  }

  // ---- Costs and prices -----------------------------------------------------------------------

  getCostTypeById(kind: number): CostTypeRow | null {
    return this.getTypesByKeyAndIdent('Cost', kind);
  }

  /** Value of a cost kind's column, such as its name; empty if there is none. */
  getCostTypeAttrById<Column extends keyof CostTypeRow>(kind: number, column: Column) {
    return this.getCostTypeById(kind)?.[column] ?? '';
  }

  /** The largest picture of a cost kind, under "images/". */
  getCostTypeIconPath(kind: number): string {
    const row = this.getCostTypeById(kind);
    return row?.icon96 || row?.icon72 || row?.icon || '';
  }

  getGoldPayValByType(type: GOLD_PAY_TYPE): number {
    return this.getTypesByKeyAndIdent('GoldPay', type)?.value ?? 0;
  }

  /** The gold that ends a countdown now, before any discount. */
  getKillCdCost(kind: CDTimeEnum, seconds: number): number {
    return priceOfTime(seconds, this.getTypesByKeyAndIdent('CDGold', kind)?.value);
  }

  getMaxLimitById(limit: MAX_LIMIT) {
    return this.getTypesByKeyAndIdent('MaxLimit', limit);
  }

  // ---- Rows by kind ---------------------------------------------------------------------------

  getAssistantInfoById(chore: number) {
    return this.getTypesByKeyAndIdent('Assistant', chore);
  }

  getAssistantTypes() {
    return this.getTypesByKey('Assistant');
  }

  /** The level from which a chore is open. */
  getAssistantLvById(chore: number): number {
    return this.getAssistantInfoById(chore)?.level ?? 0;
  }

  getBoostTypeData(boost: number) {
    return this.getTypesByKeyAndIdent('BoostBuff', boost);
  }

  /** The kinds of investment in a world area. */
  getCityDevelopTypes() {
    return this.getTypesByKey('Invest');
  }

  getConfidantSceneInfo(place: number) {
    return this.getTypesByKeyAndIdent('ConfidantScene', place);
  }

  getCountryTypeById(country: COUNTRY_TYPE) {
    return this.getTypesByKeyAndIdent('Country', country);
  }

  getDamageDataById(damage: number) {
    return this.getTypesByKeyAndIdent('Damage', damage);
  }

  geFaceTypeData(face: number) {
    return this.getTypesByKeyAndIdent('Face', face);
  }

  /** A kind of missed income that can be claimed later. */
  getFindTypeDataByIdent(kind: number) {
    return this.getTypesByKeyAndIdent('Find', kind);
  }

  getFlagEffectById(effect: number) {
    return this.getTypesByKeyAndIdent('BattleFlagEffect', effect);
  }

  getFormationById(formation: number) {
    return this.getTypesByKeyAndIdent('Formation', formation);
  }

  getItemType(kind: number) {
    return this.getTypesByKeyAndIdent('ItemType', kind);
  }

  getOccupation(occupation: number) {
    return this.getTypesByKeyAndIdent('Occupation', occupation);
  }

  /** A post in the corps. */
  getPositionTypeById(post: number) {
    return this.getTypesByKeyAndIdent('Position', post);
  }

  getSoldierType(type: number) {
    return this.getTypesByKeyAndIdent('Soldier', type);
  }

  getTrainingIntensityById(mode: number) {
    return this.getTypesByKeyAndIdent('TrainingIntensity', mode);
  }

  /** State with name and colour for the number of recent attacks on a place. */
  getNewWorldAttackObj(count: number): AttackCountRow | null {
    const rows = Object.values(this.getTypesByKey('RedLandAttackCount'));
    return rows.find((row) => row.minAttackCount <= count && count <= row.maxAttackCount) ?? null;
  }

  // ---- Names and values by kind ---------------------------------------------------------------

  getEffectTypeName(effect: number): string {
    return this._nameOf('Effect', effect);
  }

  /** The longer name of an effect, as it stands beside values. */
  getEffectTypeDisplay(effect: number): string {
    return this.getTypesByKeyAndIdent('Effect', effect)?.display ?? '';
  }

  getEventTypeName(event: number): string {
    return this._nameOf('EventType', event);
  }

  getEventTypeRewardName(reward: number): string {
    return this._nameOf('EventReward', reward);
  }

  getGeneralLinkTypeNameById(condition: number): string {
    return this._nameOf('GeneralLinkType', condition);
  }

  getHobbyName(hobby: number): string {
    return this._nameOf('Hobby', hobby);
  }

  getNewWorldCity(cityType: number): string {
    return this._nameOf('NewWorldCity', cityType);
  }

  /** Whether cities of that kind have a wall to be stormed. */
  isNewWorldCity(cityType: number): boolean {
    return this.getTypesByKeyAndIdent('NewWorldCity', cityType)?.hasWall === 1;
  }

  getTaskTypeNameById(task: number): string {
    return this._nameOf('TaskType', task);
  }

  getTavernCityName(city: number): string {
    return this._nameOf('TavernCity', city);
  }

  getTavernNpcColorStr(npcType: number): string {
    return htmlColor(parseColor(this.getTypesByKeyAndIdent('TavernNpc', npcType)?.color));
  }

  getWomanTemperaTypeName(temperament: number): string {
    return this._nameOf('WomanTempera', temperament);
  }

  getYearSeasonName(year: number, season: number): string {
    return this._nameOf('Season', season).replace('{0}', String(year));
  }

  /** The material that a military book is pieced together from. */
  getMilitaryBookFragsByIdent(book: number): number {
    return this.getTypesByKeyAndIdent('MilitaryBookFrags', book)?.value ?? 0;
  }

  /** The experience that one of these materials gives a military book. */
  getMilitaryBooksByIdent(material: number): number {
    return this.getTypesByKeyAndIdent('MilitaryBook', material)?.value ?? 0;
  }

  /** The class of a drop rate. */
  getRateIdent(rate: number): number | undefined {
    return Object.values(this.getTypesByKey('Rate')).find((row) => rate <= row.max)?.ident;
  }

  /** Whether a post in the corps holds a right. */
  isLegionRight(post: number, right: number): boolean {
    const rights = this.getPositionTypeById(post)?.rights ?? '';
    return rights.split(',').includes(String(right));
  }

  private _nameOf<Section extends NamedSection>(section: Section, id: number): string {
    return rowOf<NamedRow>(this.getTypesByKey(section), id)?.name ?? '';
  }
}

function htmlColor(color: number): string {
  return `#${color.toString(16).padStart(6, '0')}`;
}
