/*
 * Presents one fighter in full: a standing figure on the left, a panel of facts, a panel for the
 * formation, and a row of actions along the bottom. HeroStoryView receives the formation item
 * prefab, and formation_parent is the empty place in the right panel. Buttons reach their handlers
 * by name, from onFight to onClose. The tips_node bubble starts inactive and is placed right above
 * the tips button.
 */
import { onScreen } from '@/core/common/onScreen';
import { BlockInput, Sprite } from '@/engine';
import { FighterFigure } from '@/modules/competition/FighterFigure';
import { HeroStoryView } from '@/modules/competition/HeroStoryView';
import {
  Divider,
  HeadBar,
  HeadFrame,
  LowerEdge,
  Note,
  Panel,
  RoundButton,
  Stamp,
  Text,
  Title,
  Tooltip,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import formationItem from '../crossbattle/formation_item';

/**
 * Each entry serves twice, as the name of its row and as the end of its text key: 'power' gives a
 * node "power" labelled #competition.hero.power#. Order sets the height, 62 - index * 46, so the
 * rows run from 62 down to -168. The panel ends at -220, so a seventh row at -214 would no longer
 * fit.
 */
const FACTS = ['server', 'name', 'level', 'power', 'likes', 'bonus'];

/**
 * Two nested nodes are called figure: the outer one carries FighterFigure, the inner one the
 * sprite. The inner one starts at opacity 0, so nothing is seen until it is raised, and its bottom
 * anchor keeps the feet in place at any size. The tool button has the same place, radius, icon and
 * colour as the one that closes tool_view, so move both together.
 */
export default (
  <node name="hero_story_view" size="full">
    <HeroStoryView _formationItem={formationItem} />
    <BlockInput />
    <Pic path="ui/scenes/competition/night" size={[1600, 900]} />
    <Pic path="ui/scenes/boards/blaze" size={[620, 620]} opacity={190} {...onScreen(236, 350)} />
    <node name="figure" {...onScreen(236, 664)}>
      <FighterFigure />
      <node name="figure" size={[434, 567]} anchor={[0.5, 0]} x={24} opacity={0}>
        <Sprite sizing="custom" />
      </node>
    </node>
    <Stamp
      name="fighted"
      text="#competition.hero.beaten#"
      size={[130, 56]}
      {...onScreen(120, 560)}
    />

    <Panel name="left_bg" size={[338, 440]} {...onScreen(620, 350)}>
      <HeadFrame name="head_bg" size={96} quality={6} x={-98} y={152}>
        <node name="head" size={[84, 84]}>
          <Sprite sizing="custom" />
        </node>
      </HeadFrame>
      <node name="title" x={54} y={152}>
        <Sprite />
      </node>
      <Divider width={290} y={92} />
      <node name="info_layout">
        {FACTS.map((fact, index) => (
          <node name={fact} y={62 - index * 46}>
            <Note name="key" text={`#competition.hero.${fact}#`} align="left" x={-142} />
            <Value name="value" align="right" width={226} shrink x={142} />
          </node>
        ))}
      </node>
    </Panel>
    <Panel name="right_bg" size={[410, 440]} {...onScreen(1030, 350)}>
      <Title text="#competition.hero.formation#" size={28} y={192} />
      <node name="formation_parent" y={-22} />
    </Panel>

    <LowerEdge radius={72} {...onScreen(640, 650)} />
    <RoundButton
      name="fight"
      radius={58}
      icon="征战"
      caption="#5125#"
      click="onFight"
      {...onScreen(640, 650)}
    />
    <RoundButton
      name="like"
      colour="green"
      radius={31}
      icon="声望"
      caption="#5126#"
      click="onLike"
      {...onScreen(306, 664)}
    />
    <Value name="like_num" text="0/3" align="left" {...onScreen(344, 664)} />
    <RoundButton
      name="god_like"
      colour="bronze"
      radius={31}
      icon="元宝"
      caption="#competition.hero.gold#"
      click="onGodLike"
      {...onScreen(446, 664)}
    />
    <Value name="god_like_num" text="0/3" align="left" {...onScreen(484, 664)} />
    <RoundButton
      name="change"
      colour="blue"
      radius={31}
      icon="武将"
      caption="#5124#"
      click="onChangeFighter"
      {...onScreen(854, 664)}
    />
    <RoundButton
      name="tips"
      radius={31}
      icon="help"
      caption="#competition.hero.tips#"
      click="onTips"
      {...onScreen(974, 664)}
    />
    <RoundButton
      name="tool"
      colour="red"
      radius={31}
      icon="formation"
      caption="#competition.button.tool#"
      click="onTool"
      {...onScreen(1214, 664)}
    />
    <Tooltip name="tips_node" size={[430, 150]} {...onScreen(974, 540)} active={false}>
      <Text name="label" text="#competition.hero.explain#" width={396} lineHeight={28} y={24} />
      <node name="layout" y={-42}>
        <Note text="#competition.hero.given#" align="right" x={40} />
        <Value name="tip_num" align="left" x={50} />
      </node>
    </Tooltip>
    <HeadBar title="#dialog.heroStory.text1#" onClose="onClose" />
  </node>
);
