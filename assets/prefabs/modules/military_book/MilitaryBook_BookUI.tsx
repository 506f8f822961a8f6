/*
 * Builds the study page for military books: the list of books on the left, the chosen book open on
 * the desk, and a board with its level, effects and buttons on the right. MilitaryBook_BookUI
 * receives the list item prefab and shares the root with MilitaryBook_InfoUI. Names, values and
 * several pictures are blank here. The handlers are named as strings on the buttons and on the
 * toggle group.
 */
import { onPage } from '@/core/common/onPage';
import { BRUSH_FONT, Label, Layout, Picture, ToggleGroup } from '@/engine';
import { BambooBook, PART } from '@/modules/military_book/BambooBook';
import { MilitaryBook_BookUI } from '@/modules/military_book/MilitaryBook_BookUI';
import { MilitaryBook_InfoUI } from '@/modules/military_book/MilitaryBook_InfoUI';
import { LampLight, StudyPage, Teacher } from '@/modules/technology/StudyPage';
import {
  Chip,
  GoldButton,
  GreenButton,
  Heading,
  INK,
  Note,
  Part,
  Rich,
  RoundButton,
  Stripe,
  Text,
  Title,
} from '@/theme';
import item from './MilitaryBook_Item';

/**
 * Width of the headings and stripes on the board, which leaves 15 on each side of its 326.
 */
const WIDTH = 296;
/**
 * One number per rank, used for the names, slips and stars of the open book. Slips and stars sit
 * at -(part + 0.5) * PART, so rank 0 is the rightmost, with its centre half a slip from the edge,
 * and rank 4 lies 4.5 slips away. Both must keep the same formula or the stars leave their slips.
 */
const RANKS = [0, 1, 2, 3, 4];
/** The right edge of the open book. */
const EDGE = { x: 898, y: 556 };

/** The chosen book on the desk; its nodes lie to the left of its right edge. */
const OpenBook = () => (
  <node name="bamboo" {...onPage(EDGE.x, EDGE.y)}>
    <BambooBook />
    <node name="names">
      {RANKS.map(() => (
        <node color={0xf4d68c} opacity={128}>
          <Label fontFamily={BRUSH_FONT} fontSize={46} lineHeight={56} />
        </node>
      ))}
    </node>
    <node name="parts">
      {RANKS.map((part) => (
        <node size={[PART, 238]} x={-(part + 0.5) * PART}>
          <Picture sizing="custom" path="ui/scenes/books/slips" />
          <node color={0x2c120a}>
            <Label fontFamily={BRUSH_FONT} fontSize={20} lineHeight={22} letterSpacing={1.3} />
          </node>
        </node>
      ))}
    </node>
    <node name="roll" size={[56, 262]} anchor={[1, 0.5]}>
      <Picture sizing="custom" path="ui/scenes/books/roll" />
    </node>
    <node name="stars" y={-136}>
      {RANKS.map((part) => (
        <Part part="ui/kit/star" size={[32, 32]} x={-(part + 0.5) * PART} />
      ))}
    </node>
  </node>
);

/**
 * The list content is 514 high, exactly three items of 158 with two gaps of 20. The stripes are
 * named text1 to text6 and step down by 32, one more than their height. The need chip and up_btn
 * share the row at y -240 with the max title, so showing them together would overlap.
 */
export default (
  <StudyPage name="MilitaryBook_BookUI">
    <MilitaryBook_BookUI _bookListItem={item} />
    <MilitaryBook_InfoUI />
    <LampLight />
    <Teacher who="zhugeliang" />
    <OpenBook />
    <Part part="ui/kit/panelPlain" size={[184, 576]} {...onPage(104, 416)} />
    <node name="books" {...onPage(104, 416)}>
      <node name="view">
        <node name="content" size={[150, 514]}>
          <ToggleGroup check="onTaskToggle" />
          <Layout type="vertical" spacing={20} />
        </node>
      </node>
    </node>

    <Part part="ui/kit/panelPlain" name="board" size={[326, 576]} {...onPage(1098, 416)}>
      <Title name="name" size={34} x={-32} y={252} />
      <Text name="level" size={25} color={INK.gold} align="right" x={142} y={251} />
      <Heading text="#60001#" width={WIDTH} y={210}>
        <RoundButton name="showskill" radius={17} icon="help" click="Skill_Button_Action" x={128} />
      </Heading>
      <Rich name="desv" align="left" width={284} lineHeight={29} x={-140} y={144} />
      <Heading text="#60002#" width={WIDTH} y={80} />
      <node name="layout" y={47}>
        {[0, 1, 2, 3, 4, 5].map((line) => (
          <Stripe name={`text${line + 1}`} size={[WIDTH, 31]} y={-32 * line}>
            <Note name="name" size={20} align="left" x={12 - WIDTH / 2} />
            <Text name="value" size={20} color={INK.gain} align="right" x={WIDTH / 2 - 12} />
          </Stripe>
        ))}
      </node>
      <GreenButton name="set_btn" size={[140, 54]} click="set_Button_Action" x={-76} y={-172} />
      <GreenButton
        name="exchange_btn"
        text="#60004#"
        size={[140, 54]}
        click="exchange_Button_Action"
        x={76}
        y={-172}
      />
      <Chip name="need" size={[134, 46]} x={-79} y={-240}>
        <node name="icon" size={[44, 44]} x={-40} y={1}>
          <Picture sizing="custom" />
        </node>
        <Rich name="num" size={21} x={20} y={-1} />
      </Chip>
      <GoldButton name="up_btn" size={[154, 62]} click="levelup_Button_Action" x={70} y={-240} />
      <Title name="max" text="#7801#" size={34} y={-240} />
    </Part>
  </StudyPage>
);
