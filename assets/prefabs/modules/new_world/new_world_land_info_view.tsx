/*
 * Lays out the page of one land: the field with its workers, the row of owners, the yield, the
 * time and the buttons to occupy or plunder. The frame and the owner card are handed to the view
 * component as prefabs, and owner_layout starts without children. Places are screen coordinates,
 * so the parts don't depend on the size of bg.
 */
import { onScreen } from '@/core/common/onScreen';
import { Layout, RichText } from '@/engine';
import { NewWorldLandInfoView } from '@/modules/new_world/lands/NewWorldLandInfoView';
import { PaddyField } from '@/modules/new_world/lands/PaddyField';
import { Dim, GoldButton, GreenButton, Heading, INK, Note, Text, Value } from '@/theme';
import { Pic } from '@/theme/Pic';
import frame from '../common_ui/common_first_ui_item';
import owner from './new_world_land_owner_item';

/**
 * Numbers of the worker places, counted from 1. The field gets them as its figures and the view
 * gets paths made from them, such as field/view/workers/1, so both must come from this list.
 */
const PLACES = [1, 2, 3, 4, 5];
/**
 * Half the width is 100, so the tries, left-aligned at x 112, begin 12 to the right of the button.
 * A wider button needs a larger x in TIMES.
 */
const BUTTON = [200, 58] as const;
/** Text style of the remaining tries, beside their button. */
const TIMES = { size: 19, align: 'left', x: 112 } as const;

/**
 * The padding of 130 on the right makes room for the tries beside the last button, and the same on
 * the left keeps the row centred. The tips lie on the same spot as the buttons and, like them,
 * start inactive, so they suit the case where no button is shown.
 */
export default (
  <node name="new_world_land_info_view" size="full">
    <NewWorldLandInfoView
      _commonFirstUI={frame}
      _ownerPfb={owner}
      _workers={PLACES.map((place) => `field/view/workers/${place}`)}
    />
    <Dim />
    <node name="bg" size={[1110, 664]} {...onScreen(640, 376)} />
    <PaddyField name="field" size={[1066, 396]} figures={PLACES} {...onScreen(640, 274)} />
    <node name="mid_parent">
      <node name="owner_layout" size={[0, 84]} {...onScreen(640, 478)}>
        <Layout type="horizontal" fits spacing={7} />
      </node>
    </node>
    <Heading text="#19004#" width={500} {...onScreen(360, 558)} />
    <node name="profit">
      <Pic path="images/common/icon/res_1" size={[50, 50]} {...onScreen(140, 606)} />
      <Value name="silver" size={28} align="left" {...onScreen(174, 606)} />
      <Pic path="images/common/icon/res_4" size={[50, 50]} {...onScreen(356, 606)} />
      <Value name="food" size={28} align="left" {...onScreen(390, 606)} />
    </node>
    <Heading text="#newWorld.land.state#" width={500} {...onScreen(920, 558)} />
    <node name="profit_time" anchor={[0, 0.5]} color={INK.sand} {...onScreen(686, 604)}>
      <RichText fontSize={22} />
    </node>
    <Note text="#19006#" size={22} align="right" {...onScreen(1110, 604)} />
    <Text name="plundered_times" size={24} align="left" {...onScreen(1122, 604)} />
    <node name="buttons" size={[0, 58]} {...onScreen(640, 662)}>
      <Layout type="horizontal" fits spacing={150} paddingLeft={130} paddingRight={130} />
      <GoldButton name="occupy" text="#19010#" size={BUTTON} active={false} click="onOccupy">
        <Note name="left_times" {...TIMES} />
      </GoldButton>
      <GreenButton name="plunder" text="#19011#" size={BUTTON} active={false} click="onPlunder">
        <Note name="left_times" {...TIMES} />
      </GreenButton>
    </node>
    <Note name="tips" text="#19007#" size={20} active={false} {...onScreen(640, 662)} />
  </node>
);
