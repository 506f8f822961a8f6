/*
 * Lays out the birth scene from back to front: the room, the children behind the cradle, the
 * rocking cradle with the baby, the children before it, then the title, the sentence and the
 * speech. Later nodes cover earlier ones, so the siblings are placed in two passes around the
 * cradle. `BirthRoom` finds its nodes by path, such as `cradle/baby` or `writing/title`, so a name
 * or nesting changed here must change there as well.
 */
import { onScreen } from '@/core/common/onScreen';
import { BRUSH_FONT, Label, Mask, type PrefabContent } from '@/engine';
import { BrushWriting } from '@/modules/confidant/talk/BrushWriting';
import { Text, Wave } from '@/theme';
import { Pic } from '@/theme/Pic';
import { Kid } from '../Kid';
import { Spoken } from '../Spoken';
import { BirthRoom } from './BirthRoom';
import { GREETERS } from './greeters';

/**
 * Width and height of the title's mask. The box is anchored at its left edge and starts at 640 -
 * 560 / 2 = 360, so the title, 280 further right, is centred on 640.
 */
const WRITING = [560, 110] as const;
/** Pivot of the rocking cradle. */
const PIVOT = { x: 640, y: 250 } as const;

/**
 * Both passes run over the full list and yield false for places of the other layer. The index
 * therefore stays that of `GREETERS`, and `sibling0` to `sibling3` match the names that
 * `BirthRoom` receives.
 */
const Greeters = ({ behind = false }) => (
  <>
    {GREETERS.map(
      ({ place, isBehind = false, isTurned }, index) =>
        isBehind === behind && (
          <Kid name={`sibling${index}`} scale={[isTurned ? -1.2 : 1.2, 1.2]} {...place} />
        ),
    )}
  </>
);

interface BirthProps {
  /** Content that appears with the sentence. */
  foot?: PrefabContent;
  /** Content in front of everybody. */
  children?: PrefabContent;
}

/** Node of a `BirthRoom`. */
export const Birth = ({ foot, children }: BirthProps) => (
  <node name="birth" size="full">
    <BirthRoom _siblings={GREETERS.map((_, index) => `sibling${index}`)} />
    <BrushWriting />
    <Pic name="room" path="" size={[1600, 900]} />
    <Greeters behind />
    <node name="cradle" {...onScreen(PIVOT.x, PIVOT.y)}>
      <Wave by={0.8} every={3} />
      <Kid name="baby" scale={1.6} y={PIVOT.y - 552} />
      <Pic path="ui/scenes/child_birth/cradle" size={[800, 300]} y={PIVOT.y - 562} />
    </node>
    <Greeters />
    <Pic name="stroke" path="ui/scenes/won/stroke/red" size={[780, 150]} {...onScreen(664, 80)} />
    <node name="writing" size={WRITING} anchor={[0, 0.5]} {...onScreen(640 - WRITING[0] / 2, 56)}>
      <Mask />
      <node name="title" x={WRITING[0] / 2}>
        <Label
          fontFamily={BRUSH_FONT}
          fontSize={66}
          letterSpacing={14}
          gradient={[0xfffbe0, 0xffdf8a, 0xe89a3c]}
          outlineWidth={9}
          outlineColor={0x5a120d}
        />
      </node>
    </node>
    <node name="foot">
      <Text name="told" outline={3} {...onScreen(640, 112)} />
      {foot}
    </node>
    <Spoken />
    {children}
  </node>
);
