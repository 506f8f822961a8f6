/*
 * Shows the dialog for exchanging fragments of one book for those of another, at the rate written
 * between them. The two sides use one component, and the children given to the left one make it
 * the side where a book can be chosen. CountSteps comes from the warehouse module.
 */
import { Button, Picture, type PrefabContent } from '@/engine';
import { MilitaryBook_Exchange } from '@/modules/military_book/MilitaryBook_Exchange';
import { CountSteps } from '@/modules/warehouse/CountSteps';
import {
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  INK,
  ItemFrame,
  Note,
  Part,
  Text,
} from '@/theme';

interface FragmentsProps {
  name: string;
  x: number;
  children?: PrefabContent;
}

/**
 * Side of a fragment slot; the 98 wide icon leaves a rim of 9 for the frame.
 */
const SIZE = 116;

/** The fragments of a book, and how many the player has. */
const Fragments = ({ name, x, children }: FragmentsProps) => (
  <node name={name} size={[SIZE, SIZE]} x={x} y={84}>
    <ItemFrame size={SIZE} quality={5} />
    <node name="icon" size={[98, 98]}>
      <Picture sizing="custom" />
    </node>
    <Text name="havenum" size={22} outline={4} color={INK.gold} align="right" x={50} y={-42} />
    <Text name="havelable" size={21} y={-80} />
    {children}
  </node>
);

/**
 * The slot and the small button beside it both call chooseBook, so either opens the choice. Inner
 * names such as icon and havenum occur under both book1 and book2, so they are unique just within
 * their side.
 */
export default (
  <node name="MilitaryBook_Exchange" size="full">
    <MilitaryBook_Exchange />
    <Dim />
    <DialogFrame name="bg" size={[640, 430]} title="#60008#" onClose="disposeSelf">
      <Fragments name="book1" x={-130}>
        <Button click="chooseBook" />
        <GreenButton small text="#military.change#" size={[90, 40]} click="chooseBook" x={-110} />
      </Fragments>
      <Part part="ui/kit/arrow" name="JT" size={[40, 48]} y={90} />
      <Note name="scalelable" text="1 : 1" y={48} />
      <Fragments name="book2" x={130} />
      <CountSteps y={-68} />
      <GreenButton
        name="cancel"
        text="#2686#"
        size={[180, 58]}
        click="disposeSelf"
        x={-116}
        y={-154}
      />
      <GoldButton name="confirm" text="#2606#" size={[180, 58]} click="confirm" x={116} y={-154} />
    </DialogFrame>
  </node>
);
