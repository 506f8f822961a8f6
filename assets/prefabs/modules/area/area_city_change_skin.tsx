/*
 * Dialog for choosing a city's look: a scrolling list on the left and the details of the chosen
 * look on the right. Items built from city_shape_item carry toggles, and the ToggleGroup on the
 * list reports a choice through onShape.
 */
import { Picture, ToggleGroup } from '@/engine';
import { ChangeSkin } from '@/modules/area/ChangeSkin';
import {
  DialogFrame,
  Dim,
  Divider,
  GoldButton,
  GreenButton,
  Heading,
  Note,
  ScrollArea,
  Text,
  Value,
  Well,
} from '@/theme';
import item from './city_shape_item';

/**
 * useBtn and backBtn occupy the same place, so they must not be shown together; at first backBtn
 * is inactive and useBtn cannot be pressed. Two items of 250 with a gap of 12 take 512 of the
 * list's 524 width, so a third does not fit in a row.
 */
export default (
  <node name="area_city_change_skin" size="full">
    <ChangeSkin _itemPrefab={item} />
    <Dim />
    <DialogFrame size={[980, 590]} title="#city.shape.text1#" onClose="disposeSelf">
      <Well size={[552, 506]} x={-190} y={-16} />
      <Heading text="#city.shape.text2#" width={520} x={-190} y={212} />
      <ScrollArea name="list" size={[524, 430]} x={-190} y={-34} layout="rows" spacing={12}>
        <ToggleGroup check="onShape" />
      </ScrollArea>

      <Well size={[356, 506]} x={286} y={-16} />
      <Heading text="#city.shape.text3#" width={324} x={286} y={212} />
      <node name="picture" x={286} y={106}>
        <Picture />
      </node>
      <Text name="skinName" size={26} x={286} y={14} />
      <Value name="state" size={20} x={286} y={-18} />
      <Divider width={300} x={286} y={-40} />
      <Text name="desc" width={310} lineHeight={30} x={286} y={-74} />
      <Note name="condition" width={310} x={286} y={-118} />
      <GoldButton
        name="useBtn"
        text="#city.shape.text7#"
        size={[180, 58]}
        x={286}
        y={-178}
        interactable={false}
        click="onUse"
      />
      <GreenButton
        name="backBtn"
        text="#city.shape.text8#"
        size={[180, 58]}
        x={286}
        y={-178}
        active={false}
        click="onBack"
      />
      <Note text="#city.shape.text4#" size={16} x={286} y={-232} />
    </DialogFrame>
  </node>
);
