/*
 * Lays out the team screen of the tower in three columns: the boss with its rewards, the list of
 * teams, and the details of one team with its buttons. The tree holds only structure;
 * KnightTowerTeamView sits on the root, while the reward list, team list, limits and members each
 * have a component on their own node and get their item prefabs as properties. Several nodes share
 * one place and differ by state, so the code that shows one has to hide the other. Node names and
 * click strings are the links to that code and must change together with it.
 */
import { BaseUnit } from '@/core/common/BaseUnit';
import { onScreen } from '@/core/common/onScreen';
import { Button, Layout, Mask, ScrollView, Sprite } from '@/engine';
import { KnightTowerDropList } from '@/modules/knight_tower/KnightTowerDropList';
import { KnightTowerTeamLimit } from '@/modules/knight_tower/KnightTowerTeamLimit';
import { KnightTowerTeamList } from '@/modules/knight_tower/KnightTowerTeamList';
import { KnightTowerTeamMember } from '@/modules/knight_tower/KnightTowerTeamMember';
import { KnightTowerTeamView } from '@/modules/knight_tower/KnightTowerTeamView';
import { RIDER_ANCHOR } from '@/modules/knight_tower/TowerNodes';
import {
  GoldButton,
  GreenButton,
  Heading,
  ListArea,
  ListRow,
  Note,
  Panel,
  Part,
  PictureFrame,
  RedButton,
  SpeechBubble,
  Text,
  Title,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import dropItem from './drop_item';
import memberItem from './member_item';
import teamListItem from './team_list_item';

/** The part of the painting on which the team waits. */
const PLATEAU = [466, 436] as const;

/** A setting of a new team: a tap takes the next choice. */
const Limit = ({ name, caption, y }: { name: string; caption: string; y: number }) => (
  <node name={name} y={y}>
    <ListRow name="d379" size={[400, 64]}>
      <Button />
    </ListRow>
    <Note text={caption} align="left" x={-180} />
    <Value name="state_label" align="right" x={180} />
  </node>
);

/**
 * The root starts inactive, so the tower is seen first. The columns leave gaps of 8: the left
 * panel ends at 162 + 146 = 308, the list runs from 316 to 772, the details from 780. The details
 * panel ends higher than the others, at 330 + 254 = 584 against 660, which leaves room for the
 * buttons at 636. There create_btn spans x -10 to 230 and lies over dissolution_btn and fire_btn,
 * and sign_out_btn, 800 to 940 on the screen, over invitation_btn at 837. It stands outside
 * btn_group so that it can show while the group is hidden.
 */
export default (
  <node name="team_view" size="full" active={false}>
    <KnightTowerTeamView />
    <Part part="ui/kit/dim" size="full" />
    <Part part="ui/kit/panelPlain" name="left_node" size={[292, 584]} {...onScreen(162, 368)}>
      <PictureFrame name="portrait" size={[268, 318]} y={120} pictureName="boss" />
      <Value name="difficulty" size={22} y={-60} />
      <Heading text="掉落" width={256} y={-102} />
      <node name="reward_list" scale={0.94} y={-202}>
        <KnightTowerDropList _itemPrefab={dropItem} />
        <node name="items" size={[274, 146]}>
          <Layout type="rows" spacingX={3} spacingY={8} />
        </node>
      </node>
    </Part>
    <node name="team">
      <Part part="ui/kit/panelPlain" name="team_list" size={[456, 584]} {...onScreen(544, 368)}>
        <Title name="team_title" size={30} y={258} />
        <ListArea name="list" size={[424, 510]} layout="vertical" y={-18}>
          <ScrollView horizontal={false} />
          <KnightTowerTeamList _itemPrefab={teamListItem} />
        </ListArea>
        <Text
          name="no_team"
          text="#kingtower.no.team#"
          size={22}
          width={330}
          lineHeight={36}
          active={false}
        />
      </Part>
      <Panel name="team_info" size={[490, 508]} {...onScreen(1025, 330)}>
        <Title name="team_limit_title" size={30} y={222} />
        <node size={PLATEAU} y={-24}>
          <Mask />
          <Pic path="ui/scenes/knight_tower/land" size={[1600, 900]} x={490} y={140} />
        </node>
        <Part part="ui/kit/pictureFrame" size={[PLATEAU[0] + 16, PLATEAU[1] + 16]} y={-24} />
        <node name="team_limit" y={-24}>
          <KnightTowerTeamLimit />
          <Limit name="country_limit_item" caption="#kingtower.limit.country#" y={150} />
          <Limit name="server_limit_item" caption="#kingtower.limit.server#" y={74} />
          <node name="knight" anchor={RIDER_ANCHOR} x={-90} y={-130}>
            <Sprite />
            <BaseUnit />
          </node>
          <SpeechBubble text="#kingtower.call#" size={[256, 86]} x={92} y={-30} />
        </node>
        <ListArea
          name="team_member"
          size={[454, 424]}
          layout="rows"
          spacing={5}
          y={-24}
          active={false}
        >
          <ScrollView horizontal={false} />
          <KnightTowerTeamMember
            _itemPrefab={memberItem}
            _itemBgAry={['ui/kit/plate', 'ui/kit/listRowSelected']}
          />
        </ListArea>
      </Panel>
    </node>
    <node name="btn_group" {...onScreen(1025, 636)}>
      <GoldButton name="create_btn" text="创建队伍" size={[240, 64]} x={110} click="_onCreateBtn" />
      <GreenButton small name="invitation_btn" text="邀请" x={-188} click="_onInvitationBtn" />
      <GreenButton small name="kick_btn" text="踢出" x={-70} click="_onKickBtn" />
      <GreenButton small name="dissolution_btn" text="解散" x={48} click="_onDissolution" />
      <RedButton name="fire_btn" text="开战" size={[130, 64]} x={178} click="_onFireBtn" />
    </node>
    <GreenButton
      name="sign_out_btn"
      text="离开"
      size={[140, 58]}
      {...onScreen(870, 636)}
      click="_onSignOutBtn"
    />
  </node>
);
