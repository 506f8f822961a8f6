/*
 * Builds the ranking page: banners of the first three legions on the left, the ranked list on the
 * right, and a bar below for searching, founding and joining. LegionRankView receives the row as
 * its prefab, and its STEP sets the list height. Search reaches one handler, onSearch, both from
 * the input box's return and from the button. The banners, the empty message, the cancel button
 * and the waiting time start inactive.
 */
import { onPage } from '@/core/common/onPage';
import { ReuseScrollCtl } from '@/core/common/ReuseScrollCtl';
import { TradePlace } from '@/core/common/TradePlace';
import { Button, ScrollView } from '@/engine';
import { Banner } from '@/modules/new_world/legion/Banner';
import { Board } from '@/modules/new_world/legion/Board';
import { LegionRankView, STEP } from '@/modules/new_world/legion/LegionRankView';
import { GoldButton, GreenButton, InputBox, ListArea, Note, Part, Text } from '@/theme';
import { Pic } from '@/theme/Pic';
import row from './legion_rank_item';

/**
 * Page x of the headings. The list is centred on 820, so centred columns follow the row: place 820
 * - 384 = 436, level 820 + 140 = 960, contribution 820 + 352 = 1172. Name and commander are
 * left-aligned in the row, so their headings stand further right than the starts of the texts at
 * 524 and 708.
 */
const COLUMNS = [
  ['#legion.rank.place#', 436],
  ['#legion.rank.name#', 600],
  ['#legion.rank.commander#', 786],
  ['#legion.rank.level#', 960],
  ['#legion.rank.members#', 1052],
  ['#legion.rank.contribution#', 1172],
] as const;
/** Banners of the first three: rank, scale and position. */
const BANNERS = [
  [2, 0.92, 86, 400],
  [3, 0.92, 312, 424],
  [1, 1.26, 198, 372],
] as const;

/**
 * The board's left of 392 is the list's own edge, 820 - 428. The input box spans 409 to 639 and
 * the cancel button 605 to 635, inside the box's right end, so the button must come after the box
 * to be drawn above it. Banner 1 is last in BANNERS and so covers the other two where they
 * overlap.
 */
export default (
  <TradePlace name="legion_rank_ui" scene="ui/scenes/legion/camp">
    <LegionRankView _itemPrefab={row} />
    <node name="centerPanel">
      <node name="banners">
        {BANNERS.map(([place, scale, x, y]) => (
          <Banner name={`${place}`} scale={scale} active={false} {...onPage(x, y)}>
            <Pic path={`ui/scenes/rank/medal/${place}`} size={[82, 94]} y={72} />
          </Banner>
        ))}
      </node>
      <node name="content">
        <Board columns={COLUMNS} left={392} />
        <ListArea name="scroll" size={[856, 8 * STEP]} {...onPage(820, 396)}>
          <ScrollView horizontal={false} vertical />
          <ReuseScrollCtl />
        </ListArea>
        <Text name="nothing" text="#legion.rank.none#" active={false} {...onPage(820, 396)} />
        <node name="bottomBar">
          <InputBox
            name="search_box"
            size={[230, 48]}
            placeholder="#legion.rank.hint#"
            maxLength={12}
            returned="onSearch"
            {...onPage(524, 665)}
          />
          <Part
            part="ui/kit/closeButton"
            name="search_cancel_btn"
            size={[30, 30]}
            active={false}
            {...onPage(620, 665)}
          >
            <Button click="onCancelSearch" />
          </Part>
          <GreenButton
            small
            name="search_btn"
            text="#legion.rank.search#"
            size={[100, 48]}
            click="onSearch"
            {...onPage(696, 665)}
          />
          <node name="cd_time" active={false} {...onPage(842, 665)}>
            <Note text="#legion.rank.rest#" y={13} />
            <Text name="lb_time_val" size={22} y={-13} />
          </node>
          <GreenButton
            small
            name="create_btn"
            text="#legion.rank.found#"
            size={[150, 50]}
            click="onCreate"
            {...onPage(998, 665)}
          />
          <GoldButton
            small
            name="auto_join_btn"
            text="#legion.rank.auto#"
            size={[150, 50]}
            click="onAutoJoin"
            {...onPage(1164, 665)}
          />
        </node>
      </node>
    </node>
  </TradePlace>
);
