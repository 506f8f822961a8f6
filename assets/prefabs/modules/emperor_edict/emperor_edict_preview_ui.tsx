/*
 * Sums up the rewards of the whole edict in two strips, one for the common rank and one for the
 * advanced. Both strips lie in one scroll area and so move sideways together, while their tags
 * stay fixed at the left. EmperorEdictPreviewView gets the reward cell as a template.
 */
import { Layout } from '@/engine';
import { EmperorEdictPreviewView } from '@/modules/emperor_edict/EmperorEdictPreviewView';
import { RewardCell } from '@/modules/emperor_edict/RewardCell';
import { DialogFrame, Dim, Heading, RedButton, ScrollArea, Text } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Strip name, tag picture, tag text and outline colour. The line break in the text sets its two
 * characters one above the other.
 */
const ROWS = [
  ['reward_list01', 'all', '普\n通', 0x15302e],
  ['reward_list02', 'senior', '进\n阶', 0x4a0f0b],
] as const;
/**
 * Shared by tags and strips to keep them level. Tags stand at y 62 and -42; strips stand at 52 and
 * -52 inside a scroll area that is itself raised by 10, which gives the same heights.
 */
const ROW = 104;

/**
 * The strips are anchored at their left edge, so added cells extend them to the right. The scroll
 * area's own layout is null, which leaves the strips at the heights given here.
 */
export default (
  <node name="emperor_edict_preview_ui" size="full">
    <EmperorEdictPreviewView _rewardItem={<RewardCell />} />
    <Dim />
    <DialogFrame
      name="spr_bg"
      size={[760, 440]}
      title="#23404#"
      titleName="lb_title"
      onClose="disposeSelf"
    >
      <Heading name="sp_titlebar" text="各级赏赐总计" width={700} y={142} />
      {ROWS.map(([, tag, text, outlineColor], row) => (
        <Pic path={`ui/scenes/edict/tags/${tag}`} size={[54, 90]} x={-330} y={62 - row * ROW}>
          <Text
            text={text}
            size={23}
            lineHeight={28}
            outline={3}
            outlineColor={outlineColor}
            y={4}
          />
        </Pic>
      ))}
      <ScrollArea name="svg_reward_list" horizontal layout={null} size={[640, 212]} x={30} y={10}>
        {ROWS.map(([name], row) => (
          <node name={name} anchor={[0, 0.5]} y={52 - row * ROW}>
            <Layout type="horizontal" fits spacing={12} />
          </node>
        ))}
      </ScrollArea>
      <RedButton name="btn_advnce" text="#23405#" size={[260, 58]} y={-156} click="onAdvance" />
    </DialogFrame>
  </node>
);
