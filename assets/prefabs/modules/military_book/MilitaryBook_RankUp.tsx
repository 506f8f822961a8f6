/*
 * Shows a book before and after its next rank, side by side with an arrow between, and a button
 * that calls _onSure.
 */
import { Picture } from '@/engine';
import { MilitaryBook_RankUp } from '@/modules/military_book/MilitaryBook_RankUp';
import { DialogFrame, Dim, GoldButton, INK, Part, Rich, Stars, Text, Title, Well } from '@/theme';

/** The book in one of its ranks. */
const Book = ({ name, x }: { name: string; x: number }) => (
  <node name={name} x={x}>
    <node name="booksprite" size={[150, 150]} y={70}>
      <Picture sizing="custom" />
    </node>
    <Title name="bookname" size={30} y={-22} />
    <Text name="level" size={22} color={INK.gold} x={0} y={-54} />
    <Stars name="stars" size={26} value={1} y={158} />
    <Well name="desvbg" size={[300, 100]} y={-124}>
      <Rich name="desv" width={276} lineHeight={28} />
    </Well>
  </node>
);

/**
 * Both sides have the same inner names, so they are told apart by nowNode and afterNode. Each text
 * well fits three lines of 28, 84 of its 100, and a fourth would overflow.
 */
export default (
  <node name="MilitaryBook_RankUp" size="full">
    <MilitaryBook_RankUp />
    <Dim />
    <DialogFrame name="bg" size={[760, 520]} title="#60007#" onClose="disposeSelf">
      <Book name="nowNode" x={-190} />
      <Part part="ui/kit/arrow" name="JT" size={[40, 48]} y={60} />
      <Book name="afterNode" x={190} />
      <GoldButton name="sure" text="#2606#" size={[200, 60]} click="_onSure" y={-214} />
    </DialogFrame>
  </node>
);
