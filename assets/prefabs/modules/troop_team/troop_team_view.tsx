/*
 * Lays out the screen for team battles: the enemy before his camp in the middle, his facts and
 * rewards on the left, the founding of a team on the right and the list of teams below.
 * TroopTeamView on the root receives the team list and the own team as prefabs, and the empty
 * nodes list_place and self_place are there for content, both inactive at first. EnemyReport and
 * TeamCreation each sit on the panel they serve. BlockInput on the root belongs to the whole
 * screen.
 */
import { onScreen } from '@/core/common/onScreen';
import { BlockInput, Button, Layout } from '@/engine';
import { FieldFigure } from '@/modules/campaign/prefight/EnemyPicture';
import { EnemyReport } from '@/modules/troop_team/EnemyReport';
import { TeamCreation } from '@/modules/troop_team/TeamCreation';
import { TroopTeamItem } from '@/modules/troop_team/TroopTeamItem';
import { TroopTeamView } from '@/modules/troop_team/TroopTeamView';
import {
  CloseButton,
  GoldButton,
  Heading,
  INK,
  InputBox,
  Note,
  ON_PAPER,
  Part,
  Text,
  TitlePlaque,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import selfTeam from './self_team_comp';
import teamList from './team_list_comp';
import reward from './team_rewardItem';

/**
 * Ends with a slash because file names are appended directly, as in ui/scenes/troop_team/tent.
 */
const SCENE = 'ui/scenes/troop_team/';
/**
 * The values left and right are the centres of the two side panels, not their edges. With a width
 * of 296 they span 16 to 312 and 968 to 1264, leaving a margin of 16 on a page 1280 wide.
 */
const PANEL = { width: 296, height: 458, left: 164, right: 1116, y: 296 } as const;

/** Facts about the enemy, in the order of the rows; the first one is his name. */
const ROWS = [
  '',
  '#troop.row.type#',
  '#troop.row.level#',
  '#troop.row.victory#',
  '#troop.row.merit#',
  '#troop.row.troops#',
  '#troop.row.players#',
  '',
  '',
];

/**
 * The node name item_ plus index and the child name value form the path given to EnemyReport, so
 * neither can be renamed alone. Rows go down by 27: index 1 lies at 159, index 2 at 132.
 */
const Row = ({ index, caption }: { index: number; caption: string }) => (
  <node name={`item_${index}`} y={186 - index * 27}>
    <Note text={caption} size={19} align="left" x={-130} />
    <Value name="value" size={20} align="right" x={130} />
  </node>
);

/**
 * One y places both the caption and the field, which keeps them on one line.
 */
interface ChoiceProps {
  /**
   * Goes to the node that carries TroopTeamItem; the caption beside it stays without a name.
   */
  name: string;
  /**
   * Text key of the caption, for example #1132#.
   */
  caption: string;
  /**
   * Measured from the centre of the surrounding panel, upwards.
   */
  y: number;
}

/**
 * The fragment adds no node of its own, so team_limit and server_limit are direct children of
 * creation_panel. Both fields call the same _onNext.
 */
const Choice = ({ name, caption, y }: ChoiceProps) => (
  <>
    <Note text={caption} size={20} align="left" x={-128} y={y} />
    <node name={name} size={[156, 48]} x={52} y={y}>
      <TroopTeamItem />
      <Part part="ui/kit/field" name="btn_bg" size={[156, 48]}>
        <Button click="_onNext" />
      </Part>
      <Text name="state_label" size={20} width={120} shrink x={-8} />
    </node>
  </>
);

/**
 * Row 0, the enemy's name, is written out by hand in a larger type without a caption; the map
 * yields false for index 0, so item_0 is not built twice, yet its path still heads the list in
 * _rows. The right-hand board is a sibling of creation_panel, not its parent, and so remains when
 * that node is hidden. A self_team_comp centred on self_place has its own panel at 800 + 318 =
 * 1118, over the same board, whose centre is 1116. The note no_team and list_place share one spot,
 * and both start inactive.
 */
export default (
  <node name="troop_team_view" size="full">
    <TroopTeamView _teamListPrefab={teamList} _selfTeamPrefab={selfTeam} />
    <BlockInput />
    <Pic path={`${SCENE}tent`} size={[1600, 900]} />
    <FieldFigure name="enemy" scale={1.12} {...onScreen(640, 250)} />
    <Pic path={`${SCENE}fence`} size={[572, 236]} {...onScreen(640, 418)} />
    <node name="talk" {...onScreen(822, 150)}>
      <Part part="ui/kit/speechBubble" size={[204, 100]} />
      <Text name="label" {...ON_PAPER} size={20} width={176} lineHeight={27} y={7} />
    </node>

    <Part
      part="ui/kit/panelPlain"
      name="npc_panel"
      size={[PANEL.width, PANEL.height]}
      {...onScreen(PANEL.left, PANEL.y)}
    >
      <EnemyReport _rewardPrefab={reward} _rows={ROWS.map((_, index) => `item_${index}/value`)} />
      <node name="item_0" y={198}>
        <Text name="value" size={23} color={INK.heading} width={264} shrink />
      </node>
      {ROWS.map((caption, index) => index > 0 && <Row index={index} caption={caption} />)}
      <Heading text="#troop.reward#" width={272} y={-14} />
      {/* Above the chat button. */}
      <node name="rewards" size={[0, 76]} scale={0.9} y={-67}>
        <Layout type="horizontal" fits spacing={12} />
      </node>
      <Value name="attempts" size={20} y={-156} />
    </Part>

    <Part
      part="ui/kit/panelPlain"
      size={[PANEL.width, PANEL.height]}
      {...onScreen(PANEL.right, PANEL.y)}
    />
    <node name="creation_panel" {...onScreen(PANEL.right, PANEL.y)}>
      <TeamCreation />
      <Heading text="#troop.found#" width={272} y={198} />
      <Choice name="team_limit" caption="#1132#" y={136} />
      <Note text="#1131#" size={20} align="left" x={-128} y={70} />
      <InputBox
        name="level_edit_box"
        kind="number"
        align="center"
        size={[156, 48]}
        maxLength={3}
        changed="_onLevelChanged"
        x={52}
        y={70}
      />
      <Choice name="server_limit" caption="#troop.server#" y={4} />
      <GoldButton
        name="create_team_btn"
        text="#troop.found.button#"
        size={[256, 78]}
        click="_onCreate"
        y={-104}
      />
    </node>
    <node name="self_place" active={false} {...onScreen(800, 304)} />

    <Text
      name="no_team"
      text="#troop.none#"
      {...ON_PAPER}
      size={24}
      active={false}
      {...onScreen(640, 632)}
    />
    <node name="list_place" active={false} {...onScreen(640, 632)} />
    <TitlePlaque {...onScreen(640, 34)} />
    <CloseButton click="disposeSelf" {...onScreen(1240, 34)} />
  </node>
);
