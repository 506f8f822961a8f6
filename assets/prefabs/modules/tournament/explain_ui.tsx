/*
 * Help dialog over a dimmed screen with one scrolling column: five fixed rules under the first
 * heading, then two rich texts, integral_tips and rank_tips, under the second.
 */
import { TournamentExplainView } from '@/modules/tournament/TournamentExplainView';
import { DialogFrame, Dim, Heading, Rich, ScrollArea, Text } from '@/theme';

/**
 * Width of the headings. The texts are 32 narrower and start at 16 - 720 / 2 = -344, which leaves
 * 16 free on either side of them.
 */
const WIDTH = 720;
/**
 * Text ids from #tournament.rule1# to #tournament.rule5#, one paragraph for each.
 */
const RULES = [1, 2, 3, 4, 5].map((number) => `#tournament.rule${number}#`);

export default (
  <node name="explain_ui" size="full">
    <TournamentExplainView />
    <Dim />
    <DialogFrame name="container" size={[800, 560]} title="#athletics.help#" close="close">
      <ScrollArea name="body" size={[WIDTH + 20, 460]} spacing={16} y={-14}>
        <Heading text="#tournament.rules#" width={WIDTH} />
        {RULES.map((rule) => (
          <Text text={rule} align="left" width={WIDTH - 32} lineHeight={30} x={16 - WIDTH / 2} />
        ))}
        <Heading text="#60320#" width={WIDTH} />
        <Rich
          name="integral_tips"
          align="left"
          width={WIDTH - 32}
          lineHeight={30}
          x={16 - WIDTH / 2}
        />
        <Rich name="rank_tips" align="left" width={WIDTH - 32} lineHeight={30} x={16 - WIDTH / 2} />
      </ScrollArea>
    </DialogFrame>
  </node>
);
