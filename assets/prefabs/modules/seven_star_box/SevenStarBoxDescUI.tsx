/*
 * Lays out the help window of the star box, with three blocks of rich text inside a help board.
 */
import { HelpBoard } from '@/core/common/HelpFrame';
import { SevenStarBoxDescUI } from '@/modules/seven_star_box/SevenStarBoxDescUI';
import { Dim, INK, Rich } from '@/theme';

/**
 * One left-aligned block of text. Its x of -334 is half the width of 668, so the three blocks
 * share a left edge.
 */
const Rules = ({ name }: { name: string }) => (
  <Rich name={name} size={21} color={INK.paper} width={668} lineHeight={31} align="left" x={-334} />
);

export default (
  <node name="SevenStarBoxDescUI" size="full">
    <SevenStarBoxDescUI />
    <Dim />
    <HelpBoard title="#colorful.help#" close="btnClose" onClose="onClose">
      <Rules name="timeLb" />
      <Rules name="lb" />
      <Rules name="desc" />
    </HelpBoard>
  </node>
);
