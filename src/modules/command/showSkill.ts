import { writeText } from '@/core/common/writeText';
import { type Node, Sprite } from '@/engine';
import type { CommandSkillData } from '@/static_data/CommandSkillData';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** Puts a skill of an elite force into its frame, see `SkillFrame`. */
export function showSkill(frame: Node, { icon, skillLvl }: CommandSkillData): void {
  const picture = frame.find('spSkillIcon')?.getComponent(Sprite);
  if (picture) {
    StaticDataUtil.showAsyncImage(picture, icon);
  }
  writeText(frame, 'lblLv', `Lv. ${skillLvl}`);
}
