/*
 * Lays out a tab as a clipped scene with a frame and a scrolling list above it. ChapterScene finds
 * the nodes "land" and "leader" by name and fills them, so these names must stay.
 */
import { Layout, Mask, type PrefabContent, ScrollView, Sprite } from '@/engine';
import { Part, ScrollBar } from '@/theme';
import { ChapterScene } from './ChapterScene';
import { FieldGeneral } from './prefight/FieldGeneral';

/**
 * The frame is 8 larger in both directions, 1240 by 584, which leaves a rim of 4 on each side.
 */
const WIDTH = 1232;
const HEIGHT = 576;
/**
 * Reaches from -596 to 104 across, which keeps it left of the leader at 390.
 */
const LIST = { size: [700, 520], x: -246 } as const;

/** A tab that tells about the enemies of a chapter: the list "scroll_view" on their land, and beside it their leader. */
export const ChapterPage = ({ name, children }: { name: string; children: PrefabContent }) => (
  <node name={name} size={[1224, 568]}>
    {children}
    <node size={[WIDTH, HEIGHT]}>
      <Mask radius={8} />
      <ChapterScene />
      <node name="land" size={[2304, 648]} x={-520} y={-30}>
        <Sprite sizing="custom" />
      </node>
      <node name="leader" x={390} y={-86} scale={1.5}>
        <FieldGeneral />
        <node name="figure" anchor={[0.5, 0]} opacity={0}>
          <Sprite />
        </node>
      </node>
    </node>
    <Part part="ui/kit/pictureFrame" size={[WIDTH + 8, HEIGHT + 8]} />
    <node name="scroll_view" {...LIST}>
      <ScrollView vertical horizontal={false} />
      <node name="view" size="full">
        <Mask />
        <node name="content" size={[LIST.size[0], 0]} anchor={[0.5, 1]} y={LIST.size[1] / 2}>
          <Layout type="vertical" fits spacing={12} />
        </node>
      </node>
      <ScrollBar />
    </node>
  </node>
);
