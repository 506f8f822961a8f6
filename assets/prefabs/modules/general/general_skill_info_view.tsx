/*
 * Builds the dialog for one skill: framed icon, title and level on top, a scrolling description in
 * the middle and an upgrade button below. GeneralSkillInfoPopView sits on the root, while the
 * close and upgrade buttons name their handlers as strings.
 */
import { Sprite } from '@/engine';
import { GeneralSkillInfoPopView } from '@/modules/general/GeneralSkillInfoPopView';
import {
  CloseButton,
  Dim,
  GoldButton,
  Note,
  Panel,
  Part,
  Rich,
  ScrollArea,
  Text,
  Title,
} from '@/theme';

/**
 * Width of the scroll area; half of it gives the left edge shared by the caption and the
 * description.
 */
const WIDTH = 460;

/**
 * The description is 10 units narrower than its scroll area, so its lines break before the right
 * edge.
 */
export default (
  <node name="general_skill_info_view" size="full">
    <GeneralSkillInfoPopView />
    <Dim name="spMask" />
    <Panel name="container" size={[540, 400]}>
      <CloseButton name="btnClose" x={262} y={192} click="disposeSelf" />
      <Part part="ui/kit/cells/6" size={[96, 96]} x={-182} y={118} />
      <node name="spIcon" size={[84, 84]} x={-182} y={118}>
        <Sprite sizing="custom" />
      </node>
      <Title name="lbTitle" size={34} width={320} align="left" x={-116} y={140} />
      <Text name="lbLevel" size={22} color={0xffffcc} align="left" x={-114} y={98} />
      <Note text="#7460#" size={20} align="left" x={-WIDTH / 2} y={44} />
      <ScrollArea name="sv" size={[WIDTH, 130]} y={-42}>
        <Rich
          name="rtNode"
          size={22}
          width={WIDTH - 10}
          lineHeight={34}
          align="left"
          x={-WIDTH / 2}
        />
      </ScrollArea>
      <GoldButton name="btnUpgrade" text="#5539#" size={[180, 56]} y={-150} click="onUpgrade" />
    </Panel>
  </node>
);
