/*
 * Builds the skill upgrade dialog: the skill on top, three descriptions of its effect in a well,
 * and two kinds of cards to pay with, chosen by radio buttons. Positions derive from a few
 * constants, so each card's icon, title and cost keep their offsets from its centre.
 * GeneralSkillUpgradePopView sits on the root beside the named nodes.
 */
import { Layout, Sprite } from '@/engine';
import { GeneralSkillUpgradePopView } from '@/modules/general/GeneralSkillUpgradePopView';
import {
  CloseButton,
  Dim,
  GoldButton,
  GreenButton,
  INK,
  Note,
  ON_PAPER,
  Paper,
  Part,
  Radio,
  RadioGroup,
  Rich,
  Text,
  Title,
  TitlePlaque,
  Well,
} from '@/theme';

const WIDTH = 640;
/**
 * Left edge of the texts, -320 from the middle of the dialog.
 */
const LEFT = -WIDTH / 2;
/** The two kinds of cards lie side by side. */
const CARD = 164;
/**
 * Common middle line of both cards; titles lie 18 above it and costs 16 below.
 */
const CARDS_Y = -143;

/**
 * Props of one block in the well.
 */
interface EffectProps {
  name: string;
  title: string;
  /**
   * Needed when the title has a node name of its own, as in the first block, whose title starts
   * empty.
   */
  titleName?: string;
  /**
   * Name of the node for the description, not its wording.
   */
  text: string;
}

/** Gain of the skill under a caption. */
const Effect = ({ name, title, titleName = 'titleLb', text }: EffectProps) => (
  <node name={name} size={[WIDTH, 74]}>
    <Text
      name={titleName}
      text={title}
      size={20}
      color={INK.heading}
      align="left"
      x={LEFT}
      y={25}
    />
    <Note name={text} width={WIDTH} lineHeight={24} align="left" x={LEFT} y={-12} />
  </node>
);

/**
 * The three blocks fill the layout exactly: 3 × 74 + 2 × 4 = 230, so a further block needs a
 * higher layout and well. Cards of 316 at -164 and 164 leave a gap of 12. The radio buttons have
 * no names and are told apart by order: the first, checked at the start, belongs to the left card
 * with spItem0 and norCostLb, the second to the right one with spItem1 and comCostLb.
 */
export default (
  <node name="general_skill_upgrade_view" size="full">
    <GeneralSkillUpgradePopView />
    <Dim />
    <Part part="ui/kit/panel" name="skillNode" size={[720, 610]}>
      <TitlePlaque text="特技升级" y={303} />
      <CloseButton name="closeBtn" x={350} y={295} click="disposeSelf" />
      <Part part="ui/kit/cells/6" size={[84, 84]} x={LEFT + 42} y={214} />
      <node name="spSkill" size={[74, 74]} x={LEFT + 42} y={214}>
        <Sprite sizing="custom" />
      </node>
      <Title name="nameLb" size={32} width={330} align="left" x={LEFT + 104} y={236} />
      <Note name="descLb" width={530} lineHeight={26} align="left" x={LEFT + 104} y={194} />
      <GreenButton
        small
        name="showBtn"
        text="#1408#"
        size={[96, 44]}
        x={270}
        y={240}
        click="onShow"
      />

      <Well size={[664, 248]} y={34} />
      <node name="layout" size={[WIDTH, 230]} y={36}>
        <Layout spacing={4} />
        <Effect name="layout1" title="" titleName="curLvlLb" text="curtDescLb" />
        <Effect name="layout2" title="#5550#" text="eachDescLb" />
        <Effect name="layout3" title="#5551#" text="tenDescLb" />
      </node>

      <Paper size={[316, 92]} x={-CARD} y={CARDS_Y} />
      <Paper size={[316, 92]} x={CARD} y={CARDS_Y} />
      <RadioGroup name="switch" y={CARDS_Y}>
        <Radio isChecked x={-CARD - 128} textWidth={250} />
        <Radio x={CARD - 128} textWidth={250} />
      </RadioGroup>
      <node name="spItem0" size={[64, 64]} x={-CARD - 72} y={CARDS_Y}>
        <Sprite sizing="custom" />
      </node>
      <node name="spItem1" size={[64, 64]} x={CARD - 72} y={CARDS_Y}>
        <Sprite sizing="custom" />
      </node>
      <Text name="norTitleLb" {...ON_PAPER} align="left" x={-CARD - 30} y={CARDS_Y + 18} />
      <Text text="#5549#" {...ON_PAPER} align="left" x={CARD - 30} y={CARDS_Y + 18} />
      <Rich
        name="norCostLb"
        size={22}
        color={INK.paper}
        align="left"
        x={-CARD - 30}
        y={CARDS_Y - 16}
      />
      <Rich
        name="comCostLb"
        size={22}
        color={INK.paper}
        align="left"
        x={CARD - 30}
        y={CARDS_Y - 16}
      />
      <GoldButton name="upgradeBtn" text="#5539#" size={[200, 62]} y={-243} />
    </Part>
  </node>
);
