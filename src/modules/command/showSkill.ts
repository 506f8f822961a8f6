import { writeText } from '@/core/common/writeText';
import { type Node, Sprite } from '@/engine';
import type { CommandSkillData } from '@/static_data/CommandSkillData';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Puts a skill of an elite force into its frame, see `SkillFrame`. */
export function showSkill(frame: Node, { icon, skillLvl }: CommandSkillData): void {
  const picture = frame.find('spSkillIcon')?.getComponent(Sprite);
  if (picture) {
    showAsyncImage(picture, icon);
  }
  writeText(frame, 'lblLv', `Lv. ${skillLvl}`);
}
