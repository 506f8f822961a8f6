import { Mask, Sprite } from '@/engine';
import { StageBoard } from '@/modules/child/StageBoard';
import { ChildChooseHeadPanel } from '@/modules/child/teacher/ChildChooseHeadPanel';
import { GoldButton, Heading, ScrollArea } from '@/theme';
import { Pic } from '@/theme/Pic';
import item from './ChildChooseHeadItem';

const MIRROR = 'ui/scenes/child_teacher/mirror/';
const GLASS = 172;
/** Place of a hero's picture, enlarged so that his face fills the mirror. */
const FACE = { size: [296, 320], anchor: [152 / 344, 1 - 192 / 372], y: -8 } as const;

/** Choice of the looks that a child will have as a general, shown in a mirror. */
export default (
  <StageBoard name="child_choose_head_panel">
    <ChildChooseHeadPanel _itemPfb={item} />
    <Heading text="#child.head.title#" width={348} y={288} />
    <node name="mirror" y={134}>
      <Pic path={`${MIRROR}back`} size={[300, 270]} />
      <node name="glass" size={[GLASS, GLASS]} y={17}>
        <Mask shape="ellipse" />
        <node name="face" {...FACE}>
          <Sprite sizing="custom" />
        </node>
      </node>
      <Pic path={`${MIRROR}shine`} size={[300, 270]} />
    </node>
    <ScrollArea name="list" size={[356, 262]} layout="rows" spacing={10} padding={6} y={-132} />
    <GoldButton name="confirm" text="#8#" size={[190, 54]} click="onConfirm" y={-288} />
  </StageBoard>
);
