/*
 * Builds the dialog for posting a recruitment notice: banner on the left, a paper poster with
 * words and a count on the right, and the cost beside the posting button. LegionRecruitView sits
 * on the root; words, count and price are laid out without any text.
 */
import { Banner } from '@/modules/new_world/legion/Banner';
import { Emblem } from '@/modules/new_world/legion/Emblem';
import { LegionRecruitView } from '@/modules/new_world/legion/LegionRecruitView';
import { DialogFrame, Dim, GoldButton, Note, ON_PAPER, Paper, Text, Value } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * In words, size follows the ON_PAPER spread so that 26 wins over a size in it. The cost reads as
 * one line: icon from 36 to 72, then the number from 80.
 */
export default (
  <node name="legion_recruit_ui" size="full">
    <LegionRecruitView />
    <Dim />
    <DialogFrame
      name="container"
      size={[760, 480]}
      title="#legion.recruit.title#"
      close="backBtn"
      onClose="disposeSelf"
    >
      <Banner name="banner" scale={1.24} x={-238} y={0}>
        <Emblem y={72} />
      </Banner>
      <Paper name="poster" size={[420, 240]} x={126} y={62}>
        <Text name="words" {...ON_PAPER} size={26} width={340} lineHeight={40} y={26} />
        <Text name="count" {...ON_PAPER} y={-72} />
      </Paper>
      <Note text="#legion.recruit.where#" size={20} width={420} x={126} y={-88} />
      <Note text="#legion.found.costs#" size={20} x={4} y={-172} />
      <Pic path="images/common/icon/res_2" size={[36, 36]} x={54} y={-172} />
      <Value name="price" size={22} align="left" x={80} y={-172} />
      <GoldButton
        name="btn_recruit"
        text="#legion.recruit.post#"
        size={[180, 58]}
        click="onRecruit"
        x={236}
        y={-172}
      />
    </DialogFrame>
  </node>
);
