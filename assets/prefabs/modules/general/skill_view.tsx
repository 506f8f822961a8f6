/*
 * Builds the skill dialog: name and description on top, then the texts for the current level, each
 * level and level ten, then a choice of two books and the upgrade button. The current level is
 * written over a heading left blank for it.
 */
import { GeneralSkillLogic } from '@/modules/general/older/GeneralSkillLogic';
import {
  DialogFrame,
  Dim,
  GoldButton,
  Heading,
  Note,
  Radio,
  RadioGroup,
  Text,
  Title,
} from '@/theme';

/**
 * Width of the text column; the headings span it and both edges derive from it.
 */
const WIDTH = 600;
/**
 * Left edge, -300; its negative serves as the right edge for the second book's count.
 */
const LEFT = -WIDTH / 2;
/**
 * Indented by 16 and narrowed by the same 16, so text runs from -284 to 300 and still ends at the
 * column's edge.
 */
const WORDS = { width: WIDTH - 16, lineHeight: 28, align: 'left', x: LEFT + 16 } as const;

export default (
  <node name="skill_view" size="full">
    <GeneralSkillLogic />
    <Dim />
    <DialogFrame
      name="container"
      size={[680, 600]}
      title="#1410#"
      close="spClose"
      onClose="disposeSelf"
    >
      <Title name="name" size={34} align="left" x={LEFT} y={240} />
      <Text name="desc" {...WORDS} y={190} />
      <Heading text="" width={WIDTH} y={136} />
      <Text name="current_level" size={22} align="left" x={LEFT + 16} y={136} />
      <Text name="current_desc" {...WORDS} y={88} />
      <Heading text="#5550#" width={WIDTH} y={34} />
      <Text name="each_level_desc" {...WORDS} y={-14} />
      <Heading text="满十级" width={WIDTH} y={-68} />
      <Text name="ten_level_desc" {...WORDS} y={-116} />
      <RadioGroup name="tcSkillCardType" y={-176}>
        <Radio isChecked x={LEFT + 20} textWidth={260} />
        <Radio x={20} textWidth={260} />
      </RadioGroup>
      <Note name="normal_skill_book" align="left" x={LEFT + 48} y={-176} />
      <Text name="normal_book_text" size={22} align="right" x={-24} y={-176} />
      <Note text="#5549#" align="left" x={48} y={-176} />
      <Text name="super_book_text" size={22} align="right" x={-LEFT} y={-176} />
      <GoldButton name="btnDoUpSkill" text="#5539#" size={[200, 58]} y={-242} click="onDoUpSkill" />
    </DialogFrame>
  </node>
);
