/*
 * Lays out a list page with a detail panel, column titles, two alternative row lists, a separate
 * row under myLegion and a bar of search and membership buttons. The imported row serves twice: as
 * the template handed to CropWorldView and as the ready-made row in myLegion. Several controls
 * share a place and start inactive, so the visible set depends on which nodes are switched on.
 */
import { onPage } from '@/core/common/onPage';
import { Button } from '@/engine';
import { CropWorldView } from '@/modules/crops/CropWorldView';
import { ListBoard, Rows } from '@/modules/crops/ListBoard';
import { Divider, GoldButton, GreenButton, INK, InputBox, Part, Rich, Text } from '@/theme';
import detail from './crop_detail_ui';
import row from './crop_world_item';

/**
 * Pairs of title and horizontal page position, from left to right. The const assertion keeps each
 * pair a tuple, so the second entry is typed as a number and not as a string or number.
 */
const COLUMNS = [
  ['#dialog.cg.info0#', 720],
  ['#2014#', 838],
  ['#1211#', 900],
  ['#70060#', 976],
  ['#70061#', 1086],
  ['#1052#', 1196],
] as const;
/**
 * scrollLimited starts 64 lower with one row fewer, leaving the place at 190 to the row in
 * myLegion. With rows 64 apart, both lists end at 638. create_btn and sign_out_btn share one
 * position, so just one may be active. apply_btn and cancel_apply_btn are 220 wide but 130 apart
 * and would overlap too. The search cancel button comes after the box because it lies over its
 * right end.
 */
export default (
  <node name="crops_list_ui" size={[1232, 576]}>
    <CropWorldView _row={row} />
    <node name="centerPanel">
      {detail}
      <node name="content">
        <ListBoard columns={COLUMNS} />
        <Rows name="scroll" count={8} first={190} />
        <Rows name="scrollLimited" count={7} first={254} />
        <Text
          name="nothing"
          text="#dialog.cg.search.none#"
          color={INK.dim}
          active={false}
          {...onPage(932, 410)}
        />
        <node name="myLegion">
          <node name="content" {...onPage(932, 190)}>
            {row}
          </node>
          <Divider width={600} {...onPage(932, 223)} />
        </node>
        <node name="bottomBar">
          <InputBox
            name="search_box"
            size={[250, 46]}
            placeholder="#dialog.cg.search.hint#"
            maxLength={12}
            changed="_onEditBoxHandler"
            returned="onSearch"
            {...onPage(756, 661)}
          />
          <Part
            part="ui/kit/closeButton"
            name="search_cancel_btn"
            size={[30, 30]}
            active={false}
            {...onPage(862, 661)}
          >
            <Button click="onCancelSearch" />
          </Part>
          <GreenButton
            small
            name="search_btn"
            text="#dialog.cg.search#"
            size={[110, 48]}
            click="onSearch"
            {...onPage(946, 661)}
          />
          <GoldButton
            name="apply_btn"
            text="#dialog.cg.join#"
            size={[220, 54]}
            click="onApply"
            {...onPage(316, 650)}
          />
          <GreenButton
            name="cancel_apply_btn"
            text="#dialog.cg.cancel#"
            size={[220, 54]}
            click="onCancelApply"
            active={false}
            {...onPage(446, 650)}
          />
          <GreenButton
            small
            name="create_btn"
            text="#dialog.cg.found#"
            size={[170, 48]}
            click="onCreate"
            {...onPage(1148, 661)}
          />
          <GreenButton
            small
            name="sign_out_btn"
            text="#dialog.cg.leave#"
            size={[170, 48]}
            click="onSignOut"
            active={false}
            {...onPage(1148, 661)}
          />
          <Rich name="cd_time" {...onPage(316, 650)} />
        </node>
      </node>
    </node>
  </node>
);
