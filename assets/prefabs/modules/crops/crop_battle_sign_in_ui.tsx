/*
 * Page for signing up to corps battles: two battle entries on top, the list of members below, and
 * buttons to join, quit, remove members or change settings. An entry shows either its empty text
 * or its content, which starts inactive, and holds its own drop-down list of times. The leftNode
 * comes after the content node so that an open list is drawn over the board beneath it. The limit
 * prefab comes last and covers both.
 */
import { onPage } from '@/core/common/onPage';
import { Button, Layout } from '@/engine';
import { CropBattleSignInTypeItem } from '@/modules/crops/battle/CropBattleSignInTypeItem';
import { CropBattleSignInView } from '@/modules/crops/battle/CropBattleSignInView';
import { CropCheckItem } from '@/modules/crops/battle/CropCheckItem';
import { ListBoard, Rows } from '@/modules/crops/ListBoard';
import { GoldButton, GreenButton, INK, Note, Part, Seal, Text, Title } from '@/theme';
import { Pic } from '@/theme/Pic';
import limit from './corp_battle_setting_limit_ui';
import time from './corp_battle_time_ui';
import detail from './crop_detail_ui';
import row from './crop_member_item';

/**
 * Caption key and page x of each heading, the same as on the member page because both use
 * crop_member_item. Less 932, they give the label positions in the row: 810 - 932 = -122 for the
 * name.
 */
const COLUMNS = [
  ['#70070#', 690],
  ['#70071#', 810],
  ['#70072#', 888],
  ['#70073#', 962],
  ['#70074#', 1034],
  ['#70075#', 1102],
  ['#70076#', 1188],
] as const;

/**
 * What differs between the two battle entries; height, size and structure are fixed in Kind. The
 * selection frame is 16 units larger than the picture, so 8 units show on each side.
 */
interface KindProps {
  /**
   * Becomes the node name, by which the two otherwise equal entries can be told apart.
   */
  name: string;
  /**
   * Text key for the small seal in the upper left corner, not the finished text.
   */
  seal: string;
  /**
   * File name without folder: "mine" loads ui/scenes/corps_muster/prize/mine.
   */
  picture: string;
  /**
   * Centre on the page. Entries are 292 wide, so 776 and 1088 leave a gap of 1088 - 776 - 292 =
   * 20.
   */
  x: number;
}

/** Entry for one kind of battle: its goal and its time. */
const Kind = ({ name, seal, picture, x }: KindProps) => (
  <node name={name} size={[292, 106]} {...onPage(x, 192)}>
    <CropBattleSignInTypeItem />
    <Pic name="picture" path={`ui/scenes/corps_muster/prize/${picture}`} size={[292, 106]}>
      <Button click="onTap" pressScale={1} />
    </Pic>
    <Part part="ui/kit/pictureFrame" name="sel" size={[308, 122]} active={false} />
    <Seal text={seal} size={[32, 32]} x={-122} y={26} />
    <node name="info">
      <Text name="empty" text="#70118#" color={INK.sand} size={22} />
      <node name="content" active={false}>
        <Title name="nameLb" size={32} align="left" width={150} x={-98} y={27} />
        <Note name="timeLb" align="left" x={-136} y={-26} />
        <Part part="ui/kit/field" name="checkNode" size={[112, 38]} x={10} y={-26}>
          <CropCheckItem _entryPrefab={time} />
          <Text name="lbSel" color={INK.gold} x={-12} />
          <Part part="ui/kit/arrow" size={[12, 17]} angle={-90} x={38} />
          <Button click="onOpen" />
          <node name="dropDown" size={[124, 0]} anchor={[0.5, 1]} y={-22} active={false}>
            <Layout type="vertical" fits spacing={2} />
          </node>
        </Part>
      </node>
    </node>
  </node>
);

/**
 * Join and quit share one place, with quit inactive at first. The two tips also share a place but
 * neither starts inactive, so one has to be hidden for the other to be readable.
 */
export default (
  <node name="crop_battle_sign_in_ui" size={[1232, 576]}>
    <CropBattleSignInView _row={row} />
    <node name="centerPanel">
      {detail}
      <node name="content">
        <ListBoard columns={COLUMNS} y={272} />
        <Rows name="scrollLimited" count={6} first={314} />
        <Text name="noWarTip" text="#70126#" color={INK.dim} {...onPage(932, 450)} />
        <Text name="noMemberTip" text="#70127#" color={INK.dim} {...onPage(932, 450)} />
        <node name="bottomBar">
          <node name="leader">
            <GreenButton
              small
              name="setting_btn"
              text="#70116#"
              size={[140, 48]}
              click="onSetting"
              {...onPage(700, 661)}
            />
            <GreenButton
              small
              name="remove_btn"
              text="#70115#"
              size={[140, 48]}
              click="onLeaderRemoveMember"
              {...onPage(856, 661)}
            />
          </node>
          <GoldButton
            small
            name="add_btn"
            text="#70114#"
            size={[190, 50]}
            click="onMemberJoin"
            {...onPage(1140, 661)}
          />
          <GreenButton
            small
            name="quit_btn"
            text="#70122#"
            size={[190, 50]}
            click="onMemberQuit"
            active={false}
            {...onPage(1140, 661)}
          />
        </node>
      </node>
      <node name="leftNode">
        <Kind name="battle" seal="#70121#" picture="city" x={776} />
        <Kind name="res" seal="#70117#" picture="mine" x={1088} />
      </node>
    </node>
    {limit}
  </node>
);
