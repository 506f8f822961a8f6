/*
 * Shows a chosen boss beside the tower: a row of bosses, a row of difficulties, three figures and
 * the rewards, with a plaque for the name and a round button that leads to the teams.
 * MasterShowView on the root gets the boss prefab, while the difficulties go through a List and
 * the rewards through the same drop list and item prefab that the team screen uses. The level row
 * has no layout of its own, because the List beside it holds the item sizes and the spacing.
 */
import { List, ListType } from '@/core/common/List';
import { onScreen } from '@/core/common/onScreen';
import { Layout } from '@/engine';
import { KnightTowerDropList } from '@/modules/knight_tower/KnightTowerDropList';
import { MasterShowView } from '@/modules/knight_tower/MasterShowView';
import {
  Heading,
  Note,
  Part,
  RoundButton,
  ScrollArea,
  SpeechBubble,
  Text,
  Title,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import bossItem from './boss_item';
import dropItem from './drop_item';
import levelItem from './level_item';

/**
 * Each pair is the name of a value node and its caption. The index sets the column, (index - 1) *
 * 138, giving x -138, 0 and 138, so a fourth pair would land at 276, outside the board's half
 * width of 230.
 */
const FACTS = [
  ['soldiers', '守军'],
  ['members', '成队'],
  ['rewards', '今日奖励'],
] as const;

/** Details of a boss beside the tower: difficulty and rewards. */
export default (
  <node name="master_show" size="full">
    <MasterShowView _bossPrefab={bossItem} />
    <Part part="ui/kit/panelPlain" name="board" size={[460, 570]} {...onScreen(252, 376)}>
      <node name="bosses" size={[412, 84]} y={212}>
        <Layout type="horizontal" spacing={12} />
      </node>
      <Heading text="难度" width={412} y={136} />
      <node name="levels" y={86}>
        <List
          type={ListType.Horizontal}
          itemRender={levelItem}
          itemWidth={62}
          itemHeight={46}
          spaceX={8}
        />
        <ScrollArea horizontal name="ScrollView" size={[420, 50]} x={4} layout={null} />
      </node>
      {FACTS.map(([name, caption], index) => (
        <node x={(index - 1) * 138} y={-2}>
          <Note text={caption} size={18} y={16} />
          <Value name={name} size={22} y={-12} />
        </node>
      ))}
      <Heading text="掉落" width={412} y={-82} />
      <node name="reward_list" y={-182}>
        <KnightTowerDropList _itemPrefab={dropItem} />
        <node name="items" size={[412, 146]}>
          <Layout type="rows" spacingX={20} spacingY={12} />
        </node>
      </node>
    </Part>
    <SpeechBubble name="speech" label="talk" size={[206, 112]} />
    <Part part="ui/kit/titlePlaque" name="plaque" size={[340, 58]} {...onScreen(900, 640)}>
      <Title name="name" size={36} x={-40} y={1} />
      <Text name="level" size={24} x={104} />
    </Part>
    <Pic path="ui/scenes/boards/blaze" size={[280, 280]} {...onScreen(1180, 616)} />
    <RoundButton
      name="teams"
      radius={72}
      icon="组队"
      caption="组队"
      click="onTeams"
      {...onScreen(1180, 616)}
    />
  </node>
);
