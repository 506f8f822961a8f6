/*
 * Shows the dialog that raises a book's level: three kinds of notes to pick from, the experience
 * bar, and a row for setting how many to use. The note cells and step buttons put a number after
 * the colon of their handler, so one handler serves each group. Typed amounts reach _onInput both
 * while changing and at the end.
 */
import { CommonLongPress } from '@/core/common/CommonLongPress';
import { Button, Picture } from '@/engine';
import { MilitaryBook_LevelUp } from '@/modules/military_book/MilitaryBook_LevelUp';
import {
  Bar,
  CellSelection,
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  INK,
  InputBox,
  ItemFrame,
  Note,
  Part,
  Rich,
  Text,
} from '@/theme';

/**
 * Side of a note cell. The selection frame is 12 larger, so it shows 6 around the chosen cell; it
 * has no position of its own here.
 */
const SIZE = 104;

/** A kind of notes, with how many the player has. */
const Study = ({ number }: { number: number }) => (
  <node name={`item${number}`} size={[SIZE, SIZE]} x={(number - 2) * 140} y={106}>
    <ItemFrame size={SIZE} quality={number + 2} />
    <node size={[88, 88]}>
      <Picture sizing="custom" path={`images/material/book_${90 + number}`} />
    </node>
    <Text name="num" size={20} outline={4} align="right" x={44} y={-36} />
    <Button click={`_onClickItem:${number}`} />
  </node>
);

/** Button for one more or one less; holding it repeats. */
const Step = ({ name, step, x }: { name: string; step: number; x: number }) => (
  <Part part={step > 0 ? 'ui/kit/stepPlus' : 'ui/kit/stepMinus'} name={name} x={x} y={-100}>
    <Button click={`_onStep:${step}`} />
    <CommonLongPress />
  </Part>
);

/**
 * The number of a cell sets its place, frame and picture: 1 gives x -140, quality 3 and book_91,
 * while 3 gives x 140, quality 5 and book_93. The level text, the bar and needexp share the edges
 * -250 and 250. The steps differ by sign, which also picks the plus or minus picture.
 */
export default (
  <node name="MilitaryBook_LevelUp" size="full">
    <MilitaryBook_LevelUp />
    <Dim />
    <DialogFrame name="bg" size={[640, 460]} title="#60005#" onClose="disposeSelf">
      {[1, 2, 3].map((number) => (
        <Study number={number} />
      ))}
      <CellSelection name="choose" size={SIZE + 12} />
      <Text name="level" size={26} color={INK.gold} align="left" x={-250} y={18} />
      <Part part="ui/kit/arrow" name="levelup" size={[26, 30]} angle={90} x={-60} y={18} />
      <Rich name="needexp" size={20} align="right" x={250} y={18} />
      <Bar name="exp ProgressBar" colour="green" width={500} height={20} y={-18} />
      <Note text="#60006#" y={-58} />
      <Step name="dec" step={-1} x={-96} />
      <InputBox
        name="input"
        text="1"
        kind="number"
        align="center"
        size={[120, 44]}
        changed="_onInput"
        ended="_onInput"
        y={-100}
      />
      <Step name="add" step={1} x={96} />
      <GreenButton
        small
        name="Max Button"
        text="#1079#"
        size={[84, 44]}
        click="_onMax"
        x={176}
        y={-100}
      />
      <GreenButton
        name="Cancel Button"
        text="#2686#"
        size={[180, 58]}
        click="disposeSelf"
        x={-116}
        y={-174}
      />
      <GoldButton
        name="Sure Button"
        text="#2606#"
        size={[180, 58]}
        click="_onConfirm"
        x={116}
        y={-174}
      />
    </DialogFrame>
  </node>
);
