/*
 * Member page of a corps: the shared detail behind, the list of members on the right, the player's
 * own row fixed above it, and buttons for removing, handing over leadership and promotion. The
 * same row prefab goes to CropInfoView for the list and stands directly in myLegion, so a change
 * to it shows in both.
 */
import { onPage } from '@/core/common/onPage';
import { CropInfoView } from '@/modules/crops/CropInfoView';
import { ListBoard, Rows } from '@/modules/crops/ListBoard';
import { Divider, GoldButton, Note, RedButton, Text } from '@/theme';
import detail from './crop_detail_ui';
import row from './crop_member_item';

/**
 * Caption key and page x. The fixed row is centred at 932, so the level heading at 888 stands over
 * the label at -44.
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
 * The buttons pass_leader_btn and position_up_btn share one place and neither starts inactive; one
 * has to be hidden, or the later one covers the other.
 */
export default (
  <node name="crop_info_ui" size={[1232, 576]}>
    <CropInfoView _row={row} />
    <node name="centerPanel">
      {detail}
      <node name="content">
        <ListBoard columns={COLUMNS} />
        <Rows name="scrollLimited" count={7} first={254} />
        <node name="myLegion">
          <node name="content" {...onPage(932, 190)}>
            {row}
          </node>
          <Divider width={600} {...onPage(932, 223)} />
        </node>
        <node name="bottomBar">
          <RedButton
            small
            name="kick_btn"
            text="#70080#"
            size={[140, 48]}
            click="onKick"
            {...onPage(1012, 661)}
          />
          <GoldButton
            small
            name="pass_leader_btn"
            text="#70081#"
            size={[140, 48]}
            click="_onTransferBtn"
            {...onPage(1164, 661)}
          />
          <GoldButton
            small
            name="position_up_btn"
            text="#70082#"
            size={[140, 48]}
            click="onAdvance"
            {...onPage(1164, 661)}
          />
          <node name="need_con_rank_node" {...onPage(1080, 661)}>
            <Note text="#70083#" align="right" x={-48} />
            <Text name="need_con_rank_lb" align="right" />
          </node>
        </node>
      </node>
    </node>
  </node>
);
