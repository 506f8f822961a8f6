/*
 * Entry for one activity, handed to ColorfulActivityUI as _itemBarPfb; a press calls onSelect, and
 * the red dot starts hidden.
 */
import { Button } from '@/engine';
import { ColorfulActivityItem } from '@/modules/colorful_activity/ColorfulActivityItem';
import { EntryTag, RedDot } from '@/theme';

export default (
  <EntryTag name="ColorfulActivityItem" label="nameLb" selected="selSpr">
    <ColorfulActivityItem />
    <RedDot name="redPoint" active={false} x={92} y={20} />
    <Button click="onSelect" pressScale={1} />
  </EntryTag>
);
