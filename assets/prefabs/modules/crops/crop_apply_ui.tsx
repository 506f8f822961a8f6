/*
 * Page on which corps leaders handle requests to join: the shared corps detail lies behind, with
 * the entry gate, the applicant list and the action buttons on the right. CropApplyView gets the
 * row prefab and the row distance.
 */
import { onPage } from '@/core/common/onPage';
import { CropApplyView } from '@/modules/crops/CropApplyView';
import { Gate } from '@/modules/crops/Gate';
import { ListBoard, Rows } from '@/modules/crops/ListBoard';
import { GoldButton, GreenButton, INK, RedButton, Text } from '@/theme';
import row from './crop_apply_item';
import detail from './crop_detail_ui';

/**
 * Goes to both the view and Rows, which have to agree on it. Rows are 50 high, so 3 units remain
 * between them.
 */
const STEP = 53;
/**
 * Caption key and page x of each heading. Subtracting 932 gives the x inside a row: 846 - 932 =
 * -86, where the level label stands.
 */
const COLUMNS = [
  ['#70071#', 750],
  ['#70072#', 846],
  ['#70073#', 928],
  ['#rank.pop.office#', 1034],
  ['#70075#', 1160],
] as const;

/**
 * The two auto buttons share one place and differ in handler; auto_off_btn starts inactive, so
 * they have to be switched as a pair.
 */
export default (
  <node name="crop_apply_ui" size={[1232, 576]}>
    <CropApplyView _row={row} _step={STEP} />
    <node name="centerPanel">
      {detail}
      <node name="content">
        <ListBoard columns={COLUMNS} y={332} />
        <Gate name="gate" {...onPage(932, 222)} />
        <Rows name="scrollLimited" count={5} first={372} step={STEP} />
        <Text
          name="nobody"
          text="#dialog.cg.apply.none#"
          color={INK.dim}
          active={false}
          {...onPage(932, 490)}
        />
        <node name="bottomBar">
          <node name="autoNode" {...onPage(716, 661)}>
            <GreenButton small name="auto_btn" text="#1191#" size={[170, 48]} click="onAuto" />
            <GreenButton
              small
              name="auto_off_btn"
              text="#dialog.cg.auto.off#"
              size={[170, 48]}
              click="onAutoOff"
              active={false}
            />
          </node>
          <RedButton
            small
            name="refuse_btn"
            text="#dialog.cg.refuse#"
            size={[140, 48]}
            click="onRefuse"
            {...onPage(1012, 661)}
          />
          <GoldButton
            small
            name="accept_btn"
            text="#dialog.cg.accept#"
            size={[140, 48]}
            click="onAccept"
            {...onPage(1164, 661)}
          />
        </node>
      </node>
    </node>
  </node>
);
