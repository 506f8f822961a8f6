import { Label, type Node } from '@/engine';
import { SkillInfoLayer } from './SkillInfoLayer';

/** Adds a skill's plate to a list; a tap shows its description. */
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
