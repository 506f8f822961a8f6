import { UIView } from '@/core/common/UIView';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, ref, tween } from '@/engine';
import { StaticData } from '@/static_data/StaticData';

const READ_TIME = 3;
const FADING = 0.5;
/** Level for which the skill is described. */
const LEVEL = 1;

/** Description of a skill, which closes after a few seconds. */
export class SkillInfoLayer extends UIView {
  private _labelSkillInfo = ref(Label, 'spr_bg/label_skillo');

  private _skillId = 0;

  static showSkillInfo(skillId: number): void {
    UIManager.instance.hide(ViewModule.CHILD_SKILL_INFO_VIEW);
    UIManager.instance.open(ViewModule.CHILD_SKILL_INFO_VIEW, skillId);
  }

  override init(skillId: number): void {
    this._skillId = skillId;
  }

  override onLoad(): void {
    super.onLoad();
    // Touches go through to the screen below.
    this.isStopEvent = false;
    if (this._skillId) {
      const { skill } = StaticData.instance;
      this._labelSkillInfo.text = skill.getSkillDescById(this._skillId, LEVEL);
    }
    tween(this.node)
      .delay(READ_TIME)
      .to(FADING, { opacity: 0 })
      .call(() => this.disposeSelf())
      .start();
  }
}
