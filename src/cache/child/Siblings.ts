import { Account } from '@/cache/account/Account';
import { Model } from '@/cache/Model';
import { CHILD_SECTION } from '@/core/enum/ChildEnum';
import { StaticData } from '@/static_data/StaticData';
import type { ChildData } from './ChildData';

/** The player's children, and their relations to each other. */
export abstract class Siblings extends Model {
  /** Born children by their number. */
  protected readonly childInfoMap = new Map<number, ChildData>();
  protected curChildPos = 0;

  /** Selected child. */
  get curChildInfo(): ChildData | undefined {
    return this.getChildByPos(this.curChildPos);
  }

  get childDataArr(): ChildData[] {
    return [...this.childInfoMap.values()];
  }

  getChildByPos(pos: number): ChildData | undefined {
    return this.childInfoMap.get(pos);
  }

  getChildDataByGeneralId(generalId: number): ChildData | undefined {
    return this.childDataArr.find((child) => child.generalId === generalId);
  }

  /** Whether a child is the selected one; news about others change no screen. */
  protected isInView({ pos }: ChildData): boolean {
    return pos === this.curChildPos;
  }

  /** Whether a child already has this hero's looks. */
  checkHeadFileExit(generalId: number): boolean {
    const { general } = StaticData.instance;
    const name = general.getGeneralById(generalId)?.name;
    return this.childDataArr.some(
      (child) => name !== undefined && general.getGeneralById(child.generalId)?.name === name,
    );
  }

  // Skills

  /** Whether a skill is unique and another child has it. */
  getHaveCoexistSkill(skillId: number): boolean {
    const isRare = StaticData.instance.coexistJson.getAllSkillIds().includes(skillId);
    return isRare && this.getOtherHasSkill(skillId);
  }

  getOtherHasSkill(skillId: number): boolean {
    return this.childDataArr.some(
      ({ pos, section, skillId: own, oldSkill }) =>
        pos !== this.curChildPos &&
        (own === skillId || (section < CHILD_SECTION.SIX && oldSkill === skillId)),
    );
  }

  /** Whether another child has such a skill. A child can always keep its own. */
  getSameSkillExist(skillId: number): boolean {
    return this.curChildInfo?.skillId !== skillId && this.getOtherHasSkill(skillId);
  }

  /** Series that teaches a skill. */
  getSkillSeriesBySkillid(skillId: number): number | undefined {
    if (!skillId) {
      return undefined;
    }
    const { countryId } = Account.get().role;
    const {
      purpleChildrenSkill,
      redChildSkill,
      childAwakeSkillJson,
      childSkill,
      childTrainSeries,
    } = StaticData.instance;
    const [lesson] = childSkill.getSeriesByCountryAndSkill(countryId, skillId);
    return (
      purpleChildrenSkill.getSeriesByCountryAndSkill(countryId, skillId) ??
      redChildSkill.getSeriesByCountryAndSkill(countryId, skillId) ??
      childAwakeSkillJson.getSkillById(skillId)?.seriesId ??
      (lesson && childTrainSeries.getSeriesBySeriesType(lesson.seriesId)?.serid)
    );
  }
}
