/*
 * Builds the screen for seals: a list at the left and two alternative panels, node0 for raising a
 * seal's level and the inner node1 for composing a seal from two others. Both panels occupy the
 * same space and start inactive, and each has its own component. The root component receives the
 * prefabs for the head and the list cell. The name node1 occurs twice, as the outer one holds the
 * list and both panels, so a lookup needs the path. A bubble with four lines of text starts hidden
 * too.
 */
import { Align, BlockInput, Button, Layout, Picture, Sprite } from '@/engine';
import { GeneralSealIntensifyUI } from '@/modules/general/seal/GeneralSealIntensifyUI';
import { SealComposePanel } from '@/modules/general/seal/SealComposePanel';
import { SealEffectBubble } from '@/modules/general/seal/SealEffectBubble';
import { SealIntensifyPanel } from '@/modules/general/seal/SealIntensifyPanel';
import {
  Bar,
  CheckBox,
  Chip,
  GoldButton,
  GreenButton,
  Heading,
  INK,
  Note,
  Panel,
  Part,
  Plate,
  Rich,
  ScrollArea,
  Text,
  Title,
  Tooltip,
} from '@/theme';
import type { Place } from '@/theme/place';
import head from '../../common_ui/common_head_ui';
import cell from './GeneralSealLeftBigItem';

/** The plinth of the painting, from the middle of the screen. */
const PLINTH = { x: -8, y: -64 };
/**
 * Middle of the lower board, which both panels use. At a width of 602 it spans -285 to 317 and
 * leaves 10 to the columns on either side. The costs, the check box and the buttons count from
 * here, so they move along with it.
 */
const BOARD = { x: 16, y: -248 };
/**
 * Middle of the right column. At a width of 302 it spans 327 to 629, and the left panel mirrors
 * that outer edge at -629. Children of nodeAttrs count from that panel's own middle, whereas
 * progressNode, bonusLb and the composing texts have to add ATTRS_X themselves.
 */
const ATTRS_X = 478;

/** Available and required amount of a material. */
const Cost = ({ text, icon, ...place }: Place & { text: string; icon: number }) => (
  <node size={[262, 44]} {...place}>
    <Note text={text} size={20} align="left" x={-128} />
    <Chip size={[206, 38]} x={25}>
      <node size={[36, 36]} x={-86}>
        <Picture sizing="custom" path={`images/common/icon/res_${icon}`} />
      </node>
    </Chip>
    <Rich name="lbVal" size={20} x={42} />
  </node>
);

/**
 * One effect before and after the step: a plate with an arrow, a name, the current value and the
 * next one. The index, from 0 to 3, ends up in the node names, so 2 gives step2, lbName2, lbCur2
 * and lbNext2.
 */
const EffectStep = ({ index }: { index: number }) => {
  // Rows go down from 108 in steps of 74: 108, 34, -40 and -114. The plates are 66 high, so 8
  // remains between two of them.
  const y = 108 - index * 74;
  // The texts are siblings of the step node, not its children. They therefore add y themselves,
  // they are found directly under nodeAttrs, and hiding the step alone leaves them visible.
  return (
    <>
      <node name={`step${index}`} y={y}>
        <Plate size={[274, 66]} />
        <node size={[26, 19]} x={6} y={-14}>
          <Picture sizing="custom" path="ui/scenes/insight/next" />
        </node>
      </node>
      <Note name={`lbName${index}`} size={19} align="left" x={-122} y={y + 14} />
      <Text name={`lbCur${index}`} size={21} align="left" x={-122} y={y - 14} />
      <Text name={`lbNext${index}`} size={23} color={INK.gain} align="right" x={122} y={y - 14} />
    </>
  );
};

/** An ordinary seal that goes into the senior one. */
const Ingredient = ({ place, y }: { place: 1 | 2; y: number }) => (
  <>
    <node name={`sp${place}`} size={[180, 180]} x={ATTRS_X} y={y}>
      <Sprite sizing="custom" />
      <Button click={`onPart:${place}`} />
      <Part part="ui/kit/plusDisc" name="btn_add" size={[44, 44]} x={62} y={-50} />
    </node>
    <Text name={`lbName${place}`} size={22} x={ATTRS_X} y={y - 96} />
  </>
);

/**
 * Both panels put their large picture at the same point, x = -8 + 8 = 0 and y = -64 + 92 = 28, so
 * it keeps its place when one panel gives way to the other. tipBg0 exists in both, inside layout
 * in node0 but directly under the inner node1. The two ingredients share one handler and pass
 * their place with the click, as onPart:1 and onPart:2. The head has distances of 0 to the left,
 * right and top, which ties it to the edges of the screen.
 */
export default (
  <node name="GeneralSealIntensifyUI" size="full">
    <GeneralSealIntensifyUI _headPrefab={head} _cellPrefab={cell} />
    <BlockInput />
    <node size={[1600, 900]}>
      <Picture sizing="custom" path="ui/scenes/seals/study" />
    </node>
    <node name="node1">
      <Panel size={[334, 626]} x={-462} y={-36} />
      <ScrollArea name="sv" size={[306, 592]} x={-462} y={-36} />
      <node name="node0" active={false}>
        <SealIntensifyPanel />
        <Plate size={[54, 190]} x={-246} y={150} />
        <Title name="name" size={32} x={-246} y={150} />
        <node name="sp" size={[264, 264]} x={PLINTH.x + 8} y={PLINTH.y + 92}>
          <Sprite sizing="custom" />
        </node>
        <Text
          name="needLevelTips"
          text="#80071#"
          size={20}
          color={INK.loss}
          outline={4}
          x={BOARD.x}
          y={-138}
        />
        <Panel size={[602, 200]} {...BOARD} />
        <node name="layout" size={[280, 0]} anchor={[0.5, 1]} x={BOARD.x - 148} y={BOARD.y + 80}>
          <Layout type="vertical" fits />
          <Cost name="tipBg0" text="#4173#" icon={37} />
          <Cost name="tipBg1" text="#80066#" icon={79} />
        </node>
        <CheckBox
          name="tog"
          text="加30黄金，或可连升两级"
          textWidth={250}
          x={BOARD.x + 4}
          y={BOARD.y + 58}
        />
        <GreenButton
          name="btnDemotion"
          label="lb"
          size={[170, 62]}
          x={BOARD.x - 196}
          y={BOARD.y - 48}
          click="onDemotion"
        />
        <GoldButton
          name="btnIntensify"
          text="#1362#"
          size={[360, 76]}
          x={BOARD.x + 92}
          y={BOARD.y - 42}
          click="onIntensify"
        />
        <Panel name="nodeAttrs" size={[302, 626]} x={ATTRS_X} y={-36}>
          <Heading text="#46#" width={274} y={278} />
          <Text name="lbCurLvl" size={28} x={-66} y={208} />
          <node size={[33, 24]} y={208}>
            <Picture sizing="custom" path="ui/scenes/insight/next" />
          </node>
          <Text name="lbNextLvl" size={30} color={INK.gain} x={70} y={208} />
          {[0, 1, 2, 3].map((index) => (
            <EffectStep index={index} />
          ))}
        </Panel>
        <Bar name="progressNode" width={260} height={18} x={ATTRS_X} y={-284} />
        <Note name="bonusLb" size={20} x={ATTRS_X} y={-256} />
      </node>
      <node name="node1" active={false}>
        <SealComposePanel />
        <node name="sp0" size={[264, 264]} x={PLINTH.x + 8} y={PLINTH.y + 92}>
          <Sprite sizing="custom" />
        </node>
        <Title name="lbName0" size={36} x={PLINTH.x} y={-130} />
        <Panel size={[302, 626]} x={ATTRS_X} y={-36} />
        <Heading text="#1620#" width={274} x={ATTRS_X} y={242} />
        <Ingredient place={1} y={122} />
        <Title text="＋" size={44} x={ATTRS_X} y={-18} />
        <Ingredient place={2} y={-146} />
        <Panel size={[602, 170]} {...BOARD} />
        <Cost name="tipBg0" text="#4173#" icon={37} x={BOARD.x - 140} y={BOARD.y} />
        <GoldButton
          name="btnCompose"
          text="#1620#"
          size={[250, 76]}
          x={BOARD.x + 150}
          y={BOARD.y}
          click="onCompose"
        />
      </node>
    </node>
    <Tooltip name="nodeEffect" size={[260, 150]} active={false}>
      <SealEffectBubble />
      <Layout type="vertical" padding={14} spacing={4} />
      {[0, 1, 2, 3].map((index) => (
        <Text name={`lb${index}`} size={18} align="left" />
      ))}
    </Tooltip>
    <node name="head" size={[1280, 61]} y={330}>
      <Align left={0} right={0} top={0} />
    </node>
  </node>
);
