import { Label, type Node } from '@/engine';
import { SkillInfoLayer } from './SkillInfoLayer';

/** Adds the plate of a skill to a list; a tap on it tells what the skill does. */
export function addSkill(
  list: Node,
  plate: Node,
  name: string,
  skillId: number,
  color?: number,
): void {
  const label = plate.find('skill_name')?.getComponent(Label);
  if (label) {
    label.text = name;
    label.node.color = color ?? label.node.color;
  }
  plate.on('click', () => SkillInfoLayer.showSkillInfo(skillId));
  list.addChild(plate);
}
