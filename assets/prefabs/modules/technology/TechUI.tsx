/*
 * Lays out the technology screen: a narrow list on the left, a sheet comparing the present value
 * with the next one in the middle, and a board with level, limit, cost and description on the
 * right. TechView sits on the root and receives the entry prefab, while TechRightInfo sits on the
 * node that holds the sheet and the board's texts. Values are told apart by their parent's name,
 * since name, level, limit and cost each hold a text called value.
 */
import { onPage } from '@/core/common/onPage';
import { Picture } from '@/engine';
import { LampLight, StudyPage, TeacherOnCall } from '@/modules/technology/StudyPage';
import { TechRightInfo } from '@/modules/technology/TechRightInfo';
import { TechView } from '@/modules/technology/TechView';
import {
  GoldButton,
  GreenButton,
  Heading,
  INK,
  Note,
  ON_PAPER,
  Paper,
  Part,
  RedButton,
  ScrollArea,
  Stripe,
  Text,
  Title,
} from '@/theme';
import item from './TechItem';

/**
 * Width of the board's lines and heading. A line's title starts at 12 - 150 = -138 and its value
 * ends at 138, so both keep 12 units from the edges.
 */
const WIDTH = 300;

/** A line of the board: what it is about, and its value. */
const Line = ({ name, title, y }: { name: string; title: string; y: number }) => (
  <Stripe name={name} size={[WIDTH, 38]} {...onPage(1098, y)}>
    <Note text={title} align="left" x={12 - WIDTH / 2} />
    <Text name="value" size={21} align="right" width={200} shrink x={WIDTH / 2 - 12} />
  </Stripe>
);

/**
 * The upgrade buttons are children of left although they stand at x = 1098 on the right board, so
 * hiding left hides them too and their paths begin there. The gold up_level and the red
 * up_building share one place and size; the red one starts hidden and would cover the gold one if
 * shown with it. Lines are 38 high and 40 apart, leaving gaps of 2.
 */
export default (
  <StudyPage name="TechUI">
    <TechView _preTechTemplate={item} />
    <LampLight />
    <TeacherOnCall words={[664, 170]} />

    <node name="right">
      <Part part="ui/kit/panelPlain" size={[326, 576]} {...onPage(1098, 416)} />
      <node name="RightTechInfo">
        <TechRightInfo />
        <Paper name="bg" size={[620, 232]} {...onPage(565, 566)}>
          <node name="icon" size={[168, 168]} x={-200}>
            <Picture sizing="custom" />
          </node>
          <Text name="gain" {...ON_PAPER} size={30} x={90} y={52} />
          <Text name="now" {...ON_PAPER} size={34} x={-18} y={-22} />
          <Part part="ui/kit/arrow" size={[26, 30]} x={86} y={-22} />
          <Text name="next" {...ON_PAPER} size={34} color={0x1f6b3a} x={190} y={-22} />
        </Paper>
        <node name="name" {...onPage(1098, 166)}>
          <Title name="value" size={38} />
        </node>
        <Heading text="#1210#" width={WIDTH} {...onPage(1098, 208)} />
        <Line name="level" title="#1211#" y={250} />
        <Line name="limit" title="#1212#" y={290} />
        <Line name="cost" title="#1213#" y={330} />
        <node name="desc" {...onPage(1098, 436)}>
          <Text name="content" color={INK.sand} width={280} lineHeight={32} />
        </node>
      </node>
    </node>

    <node name="left">
      <Part part="ui/kit/panelPlain" size={[190, 576]} {...onPage(107, 416)} />
      <ScrollArea name="storeContents" size={[172, 556]} spacing={5} {...onPage(107, 416)} />
      <GreenButton name="one_key_up_level" text="#1201#" size={[292, 54]} {...onPage(1098, 584)} />
      <GoldButton name="up_level" text="#1200#" size={[292, 66]} {...onPage(1098, 654)} />
      <RedButton
        name="up_building"
        text="升级兵部"
        size={[292, 66]}
        click="_onBuilding"
        active={false}
        {...onPage(1098, 654)}
      />
    </node>
  </StudyPage>
);
