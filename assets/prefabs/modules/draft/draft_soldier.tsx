/*
 * Builds the soldiers' page with two panels beside a camp picture: the upper one drafts a number
 * chosen by slider, the lower one recruits. DraftSoldierUI holds the state of both; step buttons,
 * slider, maximum and the automatic draft box all report to it by name.
 */
import { Picture, type PrefabContent } from '@/engine';
import { DraftSoldierUI } from '@/modules/draft/DraftSoldierUI';
import {
  CheckBox,
  GoldButton,
  GreenButton,
  Heading,
  Note,
  Part,
  Rich,
  SliderBar,
  StepButton,
  Stripe,
  Text,
} from '@/theme';

/**
 * Width of both panels. Headings, rows and the texts in them are measured from it.
 */
const WIDTH = 420;

/** The name of a number at the left of its row, and the number at the right. */
const Row = ({
  name,
  text,
  y,
  children,
}: {
  /**
   * Tells the rows apart, as the number in each is called "value".
   */
  name: string;
  text: string;
  /**
   * Rows are 36 high and stand 36 apart, so they touch.
   */
  y: number;
  /**
   * Takes the place of the plain number. A replacement should keep the name "value" and the same
   * x, as the food row does with its rich text, to stay in line with the others at 178.
   */
  children?: PrefabContent;
}) => (
  <Stripe name={name} size={[WIDTH - 28, 36]} y={y}>
    <Note text={text} align="left" x={30 - WIDTH / 2} />
    {children ?? <Text name="value" size={21} align="right" x={WIDTH / 2 - 32} />}
  </Stripe>
);

/**
 * The slider reaches 132 to both sides and the step buttons stand at 174, clear of its ends.
 */
export default (
  <node name="draft_soldier" size={[1224, 568]}>
    <DraftSoldierUI />
    <node name="camp" size={[1212, 556]}>
      <Picture sizing="custom" path="ui/scenes/draft/camp" />
    </node>
    <Part part="ui/kit/panelPlain" name="top_bg" size={[WIDTH, 352]} x={384} y={96}>
      <Heading text="#draft1#" width={WIDTH - 24} y={146} />
      <Note text="#Dialog.draft.text3#" y={110} />
      <Row name="num_bg_1" text="#draftnum#" y={74} />
      <Row name="num_bg_2" text="#soldiery#" y={38} />
      <Row name="num_bg_3" text="#foodnum#" y={2}>
        <Rich name="value" size={21} align="right" x={WIDTH / 2 - 32} />
      </Row>
      <StepButton name="btn_reduce" part="stepMinus" click="reduce" x={-174} y={-44} />
      <SliderBar name="slider" width={264} slide="onSliderUpdate" y={-44} />
      <StepButton name="btn_add" part="stepPlus" click="add" x={174} y={-44} />
      <GreenButton name="btn_1" text="#max#" size={[150, 54]} click="max" x={-108} y={-98} />
      <GoldButton
        name="btn_2"
        text="#draft1#"
        size={[196, 54]}
        click="draftSoldier"
        x={82}
        y={-98}
      />
      <CheckBox name="auto_tog" text="#Dialog.draft.auto#" check="isAutoDraft" x={-166} y={-147} />
    </Part>
    <Part part="ui/kit/panelPlain" name="bottom_bg" size={[WIDTH, 184]} x={384} y={-180}>
      <Heading text="#draft2#" width={WIDTH - 24} y={62} />
      <Row name="num_bg_4" text="#draftnum1#" y={26} />
      <Row name="num_bg_5" text="#draftcd#" y={-10} />
      <GoldButton name="btn_3" text="#draft2#" size={[220, 50]} click="recruitSoldier" y={-58} />
    </Part>
  </node>
);
