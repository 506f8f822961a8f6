/*
 * Presents one horse at a time: a scrolling list on the left, picture and description in the
 * middle, eight facts on the right. StableHorseUI sits on the root and receives the row prefab for
 * the list. Captions and values get their node names from CAPTIONS, and the button below them
 * calls onChoose.
 */
import { Mask, Picture } from '@/engine';
import { HorsePicture } from '@/modules/stable/HorsePicture';
import { StableHorseUI } from '@/modules/stable/StableHorseUI';
import {
  DialogFrame,
  Dim,
  GoldButton,
  Heading,
  Note,
  Part,
  ScrollArea,
  Stripe,
  Text,
  Value,
} from '@/theme';
import item from './stable_horse_item';

/** Facts about a horse; the numbers are those of the caption and the value. */
const CAPTIONS = [
  [1, 1, '#6099#'],
  [1, 2, '#6100#'],
  [2, 1, '#6101#'],
  [2, 2, '#6102#'],
  [3, 1, '#6103#'],
  [3, 2, '#6104#'],
  [4, 1, '#6105#'],
  [4, 2, '#6106#'],
] as const;
/**
 * Distance of two facts. Only the index in CAPTIONS sets the height, not the row and column
 * numbers: [2, 1] has index 2, so label21 and state21 lie at 188 - 42 * 2 = 104.
 */
const STEP = 42;
/**
 * Size of the masked window. The stall behind it is larger, 960 by 540, and is cut off here. The
 * frame of 486 by 346 is a sibling, 8 wider on each side, since as a child it would be cut off
 * too.
 */
const PICTURE = [470, 330] as const;

/** The book of horses. */
export default (
  <node name="stable_horse_view" size="full">
    <StableHorseUI _itemPfb={item} />
    <Dim />
    <DialogFrame
      name="panel"
      size={[1120, 600]}
      title="#5333#"
      titleName="labelHorse"
      close="btnClose"
    >
      <Heading label="labelBaseInfo" text="#6110#" width={236} x={-412} y={234} />
      <ScrollArea name="horses" size={[236, 440]} x={-412} y={-10} />
      <node name="picture" size={PICTURE} x={-38} y={84}>
        <Mask />
        <node size={[960, 540]} x={150} y={24}>
          <Picture sizing="custom" path="ui/scenes/stable/stall" />
        </node>
        <HorsePicture x={0} y={-14} scale={0.6} />
      </node>
      <Part part="ui/kit/pictureFrame" size={[486, 346]} x={-38} y={84} />
      <ScrollArea name="descScroll" size={[470, 150]} x={-38} y={-180}>
        <Text name="descLb" width={440} lineHeight={32} align="left" x={-220} />
      </ScrollArea>
      <node name="data" x={376}>
        <Heading label="labelHorseData" text="#6111#" width={300} y={234} />
        {CAPTIONS.flatMap(([row, column, text], index) => [
          <Stripe size={[300, 38]} y={188 - STEP * index} />,
          <Note
            name={`label${row}${column}`}
            text={text}
            align="left"
            x={-138}
            y={188 - STEP * index}
          />,
          <Value name={`state${row}${column}`} align="right" x={138} y={188 - STEP * index} />,
        ])}
      </node>
      <GoldButton text="#horse.btn.lead#" size={[190, 56]} x={376} y={-226} click="onChoose" />
    </DialogFrame>
  </node>
);
