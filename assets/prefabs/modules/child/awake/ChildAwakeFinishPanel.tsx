import { ChildAwakeFinishPanel } from '@/modules/child/awake/ChildAwakeFinishPanel';
import { FULL_MOON } from '@/modules/child/awake/stars';
import { Kid } from '@/modules/child/Kid';
import { StageBoard } from '@/modules/child/StageBoard';
import { GoldButton, Heading, Note, ScrollArea, Title } from '@/theme';
import { Pic } from '@/theme/Pic';
import skill from './ChildAwakeSkillItem';

/** End of the awakening: choice of the skill that the child keeps. */
export default (
  <StageBoard name="ChildAwakeFinishPanel">
    <ChildAwakeFinishPanel _skillPfb={skill} />
    <Pic path={`ui/scenes/awakening/moon/${FULL_MOON}`} size={[250, 250]} y={216} />
    <Kid scale={0.46} y={150} />
    <Title text="#20054#" size={36} y={127} />
    <Heading text="#20055#" width={348} y={94} />
    <node name="curSkillLayout" y={16} />
    <Heading text="#20056#" width={348} y={-62} />
    <ScrollArea name="chooseSkillList" size={[352, 160]} spacing={6} y={-162} />
    <Note name="none" text="#child.awake.found.none#" size={20} y={-130} />
    <GoldButton name="btnOK" text="#1696#" size={[190, 58]} click="onConfirm" y={-276} />
  </StageBoard>
);
