/*
 * Detail window of a resource place: picture and plunder text on the left, four facts and the
 * action buttons on the right. The value texts start empty, while the buttons name their handlers
 * directly, so ResourceItemView fills the former and answers the latter.
 */
import { Layout, RichText, Sprite } from '@/engine';
import { ResourceItemView } from '@/modules/area/ResourceItemView';
import {
  Dim,
  Divider,
  GoldButton,
  GreenButton,
  INK,
  Note,
  PictureFrame,
  RedButton,
  Stripe,
  Text,
} from '@/theme';
import frame from '../common_ui/common_first_ui_item';

/**
 * Labels in row order; the position also gives the node name, so the first is info_1. Row y is 60
 * - index * 44, which puts info_3 at -28.
 */
const INFOS = ['#50920#', '#50921#', '#50922#', '#50923#'];

/**
 * The index 1 test places the add_time button in info_2. In the button row, order on screen comes
 * from the order of the nodes, not from their numbers: btn_2 stands last. Reordering them moves
 * the buttons, whereas renaming them affects lookups by name.
 */
export default (
  <node name="resouce_item_view" size="full">
    <ResourceItemView _commonFirstUI={frame} />
    <Dim />
    <node name="bg" size={[940, 470]} />
    <node name="land" x={-280} y={42}>
      <PictureFrame name="view" picture="ui/scenes/area/view" size={[330, 296]} />
      <node name="picture" y={-22} scale={1.5}>
        <Sprite />
      </node>
    </node>
    <node name="top_info" x={166} y={112}>
      {INFOS.map((text, index) => (
        <node name={`info_${index + 1}`} size={[526, 42]} y={60 - index * 44}>
          {index % 2 === 0 && <Stripe size={[526, 42]} />}
          <Note text={text} size={20} align="left" x={-248} />
          <Text name="value" size={21} align="right" x={248} />
          {index === 1 && (
            <GoldButton
              name="add_time"
              small
              text="延时"
              size={[92, 40]}
              x={-20}
              click="onAddTime"
            />
          )}
        </node>
      ))}
    </node>
    <Divider width={526} x={166} y={8} />
    <Note name="tips" text="#1869#" width={520} lineHeight={28} x={166} y={-26} />
    <node name="buttons" size={[526, 58]} x={166} y={-92}>
      <Layout type="horizontal" fits spacing={12} />
      <RedButton name="btn_1" text="#1862#" size={[150, 58]} click="occupy" />
      <GoldButton name="btn_3" text="#1864#" size={[122, 58]} click="double" />
      <GreenButton name="btn_4" text="#1865#" size={[122, 58]} click="patrol" />
      <RedButton name="btn_5" text="#1866#" size={[150, 58]} click="plunder" />
      <GreenButton name="btn_2" text="#1863#" size={[122, 58]} click="abandon" />
    </node>
    <node name="plunder_num" x={-280} y={-136} color={INK.sand}>
      <RichText fontSize={20} />
    </node>
    <Text name="occupy_num" size={20} color={INK.sand} x={-280} y={-168} />
    <GreenButton
      small
      name="office_tips"
      text="官职"
      size={[110, 44]}
      x={166}
      y={-164}
      click="jumpToOffice"
    />
  </node>
);
