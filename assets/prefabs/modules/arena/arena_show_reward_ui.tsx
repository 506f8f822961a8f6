/*
 * Shows the help of the arena in a dialog, with headings for the player's own standing, the ranks
 * and the rules in one scrolling body. The pieces in the body carry no y, so their order in the
 * tree is their order from top to bottom. The text named line starts inactive.
 */
import { ArenaShowRewardView } from '@/modules/arena/ArenaShowRewardView';
import { DialogFrame, Dim, Heading, INK, Rich, ScrollArea, Text } from '@/theme';

/**
 * Width of the headings and texts. The scroll area is 28 wider, 768, which leaves 14 on either
 * side.
 */
const WIDTH = 740;

/** The lines of the ranks come between the second heading and the rules. */
export default (
  <node name="arena_show_reward_ui" size="full">
    <ArenaShowRewardView />
    <Dim />
    <DialogFrame name="container" size={[840, 590]} title="#athletics.help.title#" close="close">
      <ScrollArea name="body" size={[WIDTH + 28, 520]} spacing={10} y={-16}>
        <Heading name="own" text="#athletics.help.own#" width={WIDTH} />
        <Text
          name="line"
          lineHeight={28}
          align="left"
          x={-WIDTH / 2}
          width={WIDTH}
          active={false}
        />
        <Rich
          name="rank_tips"
          color={INK.gold}
          align="left"
          x={-WIDTH / 2}
          width={WIDTH}
          lineHeight={28}
        />
        <Heading name="ranks" text="#athletics.help.ranks#" width={WIDTH} />
        <Heading name="rules" text="#athletics.help.rules#" width={WIDTH} />
        <Rich name="rule" align="left" x={-WIDTH / 2} width={WIDTH} lineHeight={32} />
      </ScrollArea>
    </DialogFrame>
  </node>
);
