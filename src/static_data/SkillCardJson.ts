/*
 * Names the file, key and record class from which the inherited getSimpleDataById builds its map
 * on first use.
 */
import { SimpleDataJson } from './SimpleDataJson';
import { SkillCardData, type SkillCardRow } from './SkillCardData';

/** The cards that raise skills. */
export class SkillCardJson extends SimpleDataJson<SkillCardRow, SkillCardData> {
  static readonly FILE_NAME = 'SkillCard';
  protected readonly topKey = 'SkillCard';
  protected readonly _dataClass = SkillCardData;
}
