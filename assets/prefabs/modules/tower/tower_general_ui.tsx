/*
 * Lays out the page on which a general is chosen in the tower: the hall behind, the large figure
 * with its name board and speech bubble, and below them a board with the scrolling cards.
 * TowerGeneralChoose on the root receives the card and the right-hand info as ready-made prefabs.
 * The arrows and the choose button name their handlers as strings. Order matters among the
 * siblings, because the hall has to lie behind the figure and the board in front of it.
 */
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { BELOW, onPage } from '@/core/common/onPage';
import { Picture, Sprite } from '@/engine';
import { Speech } from '@/modules/levy/Speech';
import { CardFigure } from '@/modules/tower/recruit/CardFigure';
import { TowerGeneralChoose } from '@/modules/tower/recruit/TowerGeneralChoose';
import {
  ArrowButton,
  Chip,
  GoldButton,
  Note,
  ON_PAPER,
  Part,
  ScrollArea,
  Text,
  Title,
  Value,
  Wave,
} from '@/theme';
import chooseItem from './general_choose_item';
import rightInfo from './general_right_info';

/** The upper edge of the board on which the cards lie. */
const EDGE = 522;

/**
 * The plain panel is 260 high and centred at EDGE + 130, so its top falls on 522, the height of
 * the figure node's origin. The general's picture starts 130 below that origin, and the panel,
 * coming later, covers this part. The list and the hint share 487, 622, the hint being inactive at
 * first. With choose_bg at 1098, the arrows land at 1098 - 1058 = 40 and 1098 - 164 = 934, on both
 * sides of the list, which spans 62 to 912.
 */
export default (
  <node name="tower_general_ui" size={[1224, 568]}>
    <TowerGeneralChoose _chooseItem={chooseItem} _rightInfo={rightInfo} />
    <node name="hall" size={[1600, 900]} y={BELOW}>
      <Picture sizing="custom" path="ui/scenes/tower_hall/hall" />
    </node>
    <node name="figure" {...onPage(440, EDGE)}>
      <CardFigure />
      <node name="general">
        <GeneralFigure />
        <node name="figure" size={[420, 550]} anchor={[0.5, 0]} y={-130} opacity={0}>
          <Sprite sizing="custom" />
        </node>
      </node>
      <node name="thing" size={[300, 300]} y={210} active={false}>
        <Picture sizing="custom" />
        <Wave of="y" />
      </node>
      <Part part="ui/kit/tooltip" name="board" size={[62, 200]} x={-246} y={276} active={false}>
        <Title name="name" size={36} lineHeight={42} />
      </Part>
      <node name="speech" anchor={[0, 0]} x={130} y={232}>
        <Speech />
        <Part part="ui/kit/speechBubble" size="full" />
        <Text name="label" {...ON_PAPER} lineHeight={26} />
      </node>
    </node>
    <Part part="ui/kit/panelPlain" size={[1700, 260]} {...onPage(640, EDGE + 130)} />
    <ScrollArea
      name="svlist"
      horizontal
      size={[850, 186]}
      spacing={10}
      padding={6}
      {...onPage(487, 622)}
    />
    <Note name="hint" text="#tower.generalChoose.none#" active={false} {...onPage(487, 622)} />
    <node name="choose_bg" {...onPage(1098, 622)}>
      <ArrowButton name="pre_page" left x={-1058} click="onPrePage" />
      <ArrowButton name="next_page" x={-164} click="onNextPage" />
      <GoldButton
        name="btn_choose"
        text="#tower.generalChoose.recruit#"
        size={[230, 72]}
        y={-36}
        click="onChoose"
      />
    </node>
    <node name="soul_layout" {...onPage(1098, 576)}>
      <Chip size={[200, 42]}>
        <node size={[44, 44]} x={-80}>
          <Picture sizing="custom" path="images/common/icon/res_12" />
        </node>
      </Chip>
      <Value name="soul_value" size={24} width={130} shrink x={16} />
    </node>
    <node name="right_info" {...onPage(1098, 316)} />
  </node>
);
