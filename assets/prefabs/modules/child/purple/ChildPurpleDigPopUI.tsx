import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { PriceTag } from '@/core/common/PriceTag';
import { Align, BlockInput } from '@/engine';
import { DigGround } from '@/modules/child/city/DigGround';
import { SkillShelf } from '@/modules/child/city/SkillShelf';
import { ChildPurpleDigPopView } from '@/modules/child/purple/ChildPurpleDigPopView';
import { GoldButton, Heading, Note, ON_PAPER, Part, ScrollArea, Text, Value } from '@/theme';
import achievement from './ChildPurpleDigAchievementItem';

/** Digs on the purple line, on the same ground as a governor's. */
export default (
  <node name="ChildPurpleDigPopUI" size="full">
    <ChildPurpleDigPopView _AchievementPrefab={achievement} />
    <BlockInput />
    <DigGround hollows={8} />
    <Part part="ui/kit/panelPlain" name="panel" size={[288, 562]} {...onScreen(1122, 357)}>
      <Align right={14} />
      <SkillShelf height={88} y={246} />
      <Heading text="#6622#" width={248} y={112} />
      <ScrollArea name="sv" size={[256, 250]} spacing={8} padding={2} y={-36} />
      <Note text="#11155#" size={20} align="left" x={-118} y={-186} />
      <Value name="lbTotalTime" color={0x88ff0f} align="right" x={118} y={-186} />
      <Note name="rt0" size={20} width={250} shrink y={-232} />
    </Part>
    <GoldButton
      name="digBtn"
      text="#11153#"
      size={[230, 60]}
      click="_digClickEvent"
      {...onScreen(560, 688)}
    >
      <PriceTag x={74} y={30} />
      <Part part="ui/kit/goldTag" name="times" size={[96, 28]} x={66} y={30}>
        <Text name="lbFreeTime" size={19} {...ON_PAPER} />
      </Part>
    </GoldButton>
    <node name="headNode" size="full">
      <CommonHead title="#6587#" />
    </node>
  </node>
);
