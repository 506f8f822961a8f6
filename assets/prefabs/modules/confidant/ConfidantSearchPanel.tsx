/*
 * Stacks the scene from back to front: backdrop, terrace, far petals, people, bridge, near petals,
 * eaves. That order gives the depth, since people put into peopleLayout stand behind the bridge
 * picture and its handrail. ConfidantSearchPanel receives the person prefab, and TerraceList the
 * scroll prefab for the list in svTongQue, which z 1 lifts above its siblings. The bottom bar has
 * one node for searching and one for the terrace; btnOther and btnBack overlap at MIDDLE, so one
 * of the two nodes has to be hidden. The free tag and reduceCdBtn share a place in the same way.
 */
import { onScreen } from '@/core/common/onScreen';
import { Align, BRUSH_FONT, Button, Label, Layout, Mask, ScrollView, Sprite } from '@/engine';
import { BRIDGE, MIDDLE } from '@/modules/confidant/places';
import { ConfidantSearchPanel } from '@/modules/confidant/search/ConfidantSearchPanel';
import { FallingField } from '@/modules/confidant/search/FallingField';
import { TerraceList } from '@/modules/confidant/search/TerraceList';
import { TableEdge } from '@/modules/confidant/TableEdge';
import {
  ArrowButton,
  GreenButton,
  INK,
  LowerEdge,
  Note,
  Part,
  Plate,
  Rich,
  RoundButton,
  Text,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import person from './ConfidantSearchItem';
import scroll from './ConfidantTongQueItem';

/**
 * Folder of the pictures that belong to this scene: terrace, bridge, eaves, drops and the sign.
 * The sign goes to a RoundButton as its icon, which takes a path here and a short name such as
 * "skip" elsewhere. ConfidantInfoPanel writes the sign's path out in full for its search button,
 * so moving the folder means changing it there too.
 */
const SCENE = 'ui/scenes/confidant_search';
/**
 * Size of the backdrop, whose width the bridge, the eaves and the drops reuse. Centred on x 640, a
 * strip of 1600 covers -160 to 1440, so the sides stay filled on screens wider than the layout.
 * The bridge is placed by its middle, hence BRIDGE.top plus half of BRIDGE.height: a top of 400
 * and a height of 200 would give 500.
 */
const SCREEN = [1600, 900] as const;
/**
 * Indexes 0 to 9, used once for the heart pictures and once for the paths in _hearts, so both have
 * the same count and order. Index 3 gives the node heart_3 and the path
 * bg/bottomBar/searchNode/hearts/heart_3. Such paths spell out the nodes below the root, so
 * renaming or moving one of them breaks the match; the same holds for bg/near and bg/far in
 * _falling. Hearts stand at 332 + talk * 40, the last at 692 with its right edge at 705, level
 * with the counter that ends at 706. An eleventh would stick out past it.
 */
const TALKS = Array.from({ length: 10 }, (_, talk) => talk);

/** Bridge on which the player meets people. */
export default (
  <node name="confidant_search_panel" size="full">
    <ConfidantSearchPanel
      _itemPrefab={person}
      _hearts={TALKS.map((talk) => `bg/bottomBar/searchNode/hearts/heart_${talk}`)}
      _falling={['bg/near', 'bg/far']}
    />
    <node name="bg" size="full">
      <node name="bgMask" size={SCREEN}>
        <node name="sceneSpr" size={SCREEN}>
          <Sprite sizing="custom" />
        </node>
      </node>
      <node name="btnTongQue" size={[240, 230]} {...onScreen(1142, 196)}>
        <Pic path={`${SCENE}/terrace`} size={[240, 230]} />
        <Plate size={[94, 32]} y={-23}>
          <Text text="#3631#" size={20} color={INK.gold} outline={3} />
        </Plate>
        <Button click="onTongQue" />
      </node>
      <FallingField name="far" size={0.6} speed={0.6} opacity={150} />
      <node name="peopleLayout" />
      <Pic
        path={`${SCENE}/bridge`}
        size={[SCREEN[0], BRIDGE.height]}
        {...onScreen(640, BRIDGE.top + BRIDGE.height / 2)}
      />
      <FallingField name="near" />
      <Pic path={`${SCENE}/eaves`} size={[SCREEN[0], 196]} {...onScreen(640, 8)} />
      <Pic name="drops" path={`${SCENE}/drops`} size={[SCREEN[0], 44]} {...onScreen(640, 124)} />
      <node name="plates">
        <node name="nobody" color={INK.gold} {...onScreen(MIDDLE, 400)}>
          <Label
            fontFamily={BRUSH_FONT}
            fontSize={34}
            outlineWidth={5}
            text="#confidant.search.empty#"
          />
        </node>
      </node>
      <Pic
        name="sceneName"
        path="ui/scenes/boards/name"
        size={[196, 92]}
        {...onScreen(MIDDLE, 104)}
      >
        <node name="label" color={INK.gold} y={-6}>
          <Label fontFamily={BRUSH_FONT} fontSize={40} outlineWidth={5} text="--" />
        </node>
      </Pic>
      <node name="hintBar">
        <Plate size={[190, 34]} {...onScreen(MIDDLE, 161)} />
        <Rich name="searchHint" size={20} {...onScreen(MIDDLE, 161)} />
        <node name="hint240" {...onScreen(MIDDLE, 198)}>
          <Plate size={[396, 34]} />
          <Note text="#7600#" size={20} width={380} shrink />
        </node>
      </node>
      <node name="svTongQue" size="full" z={1}>
        <TerraceList _scrollPrefab={scroll} />
        <node name="scroll" size={[1014, 470]} {...onScreen(771, 334)}>
          <Align left={264} right={2} />
          <ScrollView horizontal vertical={false} />
          <node name="view" size="full">
            <Mask margin={30} />
            <node name="content" size={[0, 470]} anchor={[0, 0.5]} x={-507}>
              <Layout type="horizontal" fits spacing={14} />
            </node>
          </node>
        </node>
        <ArrowButton name="spArrowLeft" left {...onScreen(300, 330)}>
          <Align left={284} />
        </ArrowButton>
        <ArrowButton name="spArrowRight" {...onScreen(1262, 330)}>
          <Align right={6} />
        </ArrowButton>
        <Note name="known" size={20} align="right" {...onScreen(1256, 686)} />
      </node>
      <node name="bottomBar">
        <node name="searchNode">
          <TableEdge />
          <Text
            text="#confidant.search.talks#"
            color={INK.gold}
            align="left"
            {...onScreen(318, 672)}
          />
          <Text name="talkNumLb" align="right" {...onScreen(706, 672)} />
          <node name="hearts">
            {TALKS.map((talk) => (
              <Pic
                name={`heart_${talk}`}
                path="ui/scenes/confidant/heart"
                size={[26, 24]}
                {...onScreen(332 + talk * 40, 700)}
              />
            ))}
          </node>
          <RoundButton
            name="btnOther"
            radius={58}
            icon={`${SCENE}/sign`}
            caption="#3384#"
            click="onOther"
            {...onScreen(MIDDLE, 650)}
          />
          <Part part="ui/kit/goldTag" name="free" size={[60, 28]} {...onScreen(MIDDLE, 592)}>
            <Text
              text="#confidant.search.free#"
              size={18}
              color={0x5a2d10}
              outline={1}
              outlineColor={0xffe9b0}
            />
          </Part>
          <Part part="ui/kit/plate" name="reduceCdBtn" size={[150, 34]} {...onScreen(MIDDLE, 590)}>
            <Pic path="ui/sign/hourglass" size={[26, 26]} x={-54} />
            <Text name="leftTimeLb" text="00:00:00" size={20} x={12} />
            <Button click="onReduceCd" />
          </Part>
          <RoundButton
            name="btnHigh"
            colour="purple"
            icon="寻访"
            caption="#3385#"
            click="onHigh"
            {...onScreen(924, 662)}
          >
            <Plate name="price" size={[76, 28]} y={38}>
              <Pic path="images/common/icon/res_2" size={[26, 26]} x={-22} />
              <Text name="label" size={19} color={INK.gold} x={13} />
            </Plate>
          </RoundButton>
          <RoundButton
            name="btnOneKeySearch"
            colour="blue"
            icon="skip"
            caption="#3514#"
            click="onOneKeySearch"
            {...onScreen(1034, 662)}
          >
            <Pic name="light" path="ui/scenes/weight/ring" size={[110, 110]} />
          </RoundButton>
          <Note
            name="hinttext"
            text="#3388#"
            size={20}
            align="left"
            width={150}
            lineHeight={27}
            {...onScreen(1106, 688)}
          />
        </node>
        <node name="tongQueNode">
          <LowerEdge {...onScreen(640, 650)} />
          <Text
            text="#confidant.terrace#"
            size={22}
            color={INK.gold}
            align="left"
            {...onScreen(318, 686)}
          />
          <GreenButton name="btnBack" text="#6262#" click="onBack" {...onScreen(MIDDLE, 686)} />
        </node>
      </node>
    </node>
  </node>
);
