/*
 * Lays out the list of found skills, its note for an empty list and the tooltip, all under names
 * that `DugSkills` looks up by path. `DugSkills` fills the scroll area with plates made from the
 * prefab given here, and moves `skillNode` beside the pressed plate.
 */
import skill from '@assets/prefabs/modules/child/city/ChildCityDigSkillItem';
import { Heading, INK, Note, ScrollArea, Text, Tooltip } from '@/theme';
import { FitAround } from '@/theme/FitAround';
import type { Place } from '@/theme/place';
import { DugSkills } from './DugSkills';

/**
 * Only the scroll area uses the height; the rest places the outer node. A height of 300 gives the
 * area y = -174, which keeps a centred area's upper edge at -24.
 */
interface SkillShelfProps extends Place {
  /** Height for the plates. */
  height: number;
}

/** Node of a `DugSkills` with its heading. */
export const SkillShelf = ({ height, ...place }: SkillShelfProps) => (
  <node name="skills" {...place}>
    <DugSkills _skillPrefab={skill} />
    <Heading text="#6588#" width={248} />
    <ScrollArea
      name="sv"
      size={[252, height]}
      layout="rows"
      spacing={8}
      padding={2}
      y={-24 - height / 2}
    />
    <Note name="none" text="#child.dig.none#" size={20} color={INK.dim} y={-56} />
    <node name="skillNode">
      <Tooltip size={[300, 80]} anchor={[0.5, 1]} y={26}>
        <FitAround around="lbTitle" room={32} roomAbove={64} minWidth={300} />
      </Tooltip>
      <Text name="name" size={22} color={INK.gold} y={2} />
      <Text name="lbTitle" width={268} lineHeight={28} anchor={[0.5, 1]} y={-16} />
    </node>
  </node>
);
