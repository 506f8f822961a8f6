/*
 * Lays out the dialog that explains the rules: a heading text and a longer text on paper,
 * scrolling together inside the panel.
 */
import { Layout } from '@/engine';
import { WorldBossExplainView } from '@/modules/world_boss/WorldBossExplainView';
import { DialogFrame, Dim, ON_PAPER, Paper, ScrollArea, Text } from '@/theme';

/**
 * Width of the texts, from which the rest follows: the scroll area is 712 wide, the paper 752 and
 * the panel 800.
 */
const WIDTH = 700;
const CINNABAR = 0xa8281c;

/**
 * The colour of descLb must come after the spread of ON_PAPER, or a colour in there would win.
 * Both texts are aligned left and start at -WIDTH / 2, which is -350. layout2 has height 0 because
 * its Layout fits it to the text.
 */
export default (
  <node name="world_boss_explain_ui" size="full">
    <WorldBossExplainView />
    <Dim />
    <DialogFrame
      name="panel"
      size={[WIDTH + 100, 536]}
      title="#6284#"
      close="btnClose"
      fits="scrollview"
    >
      <Paper size={[WIDTH + 52, 460]} y={-12} />
      <ScrollArea name="scrollview" size={[WIDTH + 12, 420]} y={-12} spacing={10}>
        <Text
          name="descLb"
          {...ON_PAPER}
          color={CINNABAR}
          size={24}
          align="left"
          width={WIDTH}
          x={-WIDTH / 2}
        />
        <node name="layout2" size={[WIDTH, 0]}>
          <Layout type="vertical" fits />
          <Text
            name="descLb2"
            {...ON_PAPER}
            align="left"
            width={WIDTH}
            lineHeight={32}
            x={-WIDTH / 2}
          />
        </node>
      </ScrollArea>
    </DialogFrame>
  </node>
);
