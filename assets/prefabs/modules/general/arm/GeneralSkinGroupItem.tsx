/*
 * One group in the list of skins: a heading above a horizontal row of cells. The row already
 * contains a fixed first cell, plain, for the original look, and the prefab for further cells goes
 * to GeneralSkinGroupItem.
 */
import { Layout, Sprite } from '@/engine';
import { GeneralSkinGroupItem } from '@/modules/general/arm/GeneralSkinGroupItem';
import { Heading, Note, Part } from '@/theme';
import skinItem from './general_skin_item';

/**
 * The plain cell has the size of general_skin_item, 106 by 128, so both kinds line up in the
 * layout; two of them fill the width of 212 without a gap.
 */
export default (
  <node name="GeneralSkinGroupItem" size={[212, 172]}>
    <GeneralSkinGroupItem _itemPrefab={skinItem} />
    <Heading name="header" width={206} y={68} />
    <node name="layoutItems" size={[212, 128]} y={-18}>
      <Layout type="horizontal" spacing={0} />
      <node name="plain" size={[106, 128]}>
        <Part part="ui/kit/cells/1" size={[92, 92]} y={16} />
        <node name="icon" size={[82, 82]} y={16}>
          <Sprite sizing="custom" />
        </node>
        <Note text="原装" size={18} y={-46} />
      </node>
    </node>
  </node>
);
