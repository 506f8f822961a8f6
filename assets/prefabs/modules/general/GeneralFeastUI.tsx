/*
 * Sets a feast scene in layers: lanterns, then a masked picture with the guest, the figure and the
 * table, then cords, the panels of the two feasts and a name. The order of the siblings is the
 * order of drawing, so the table has to follow the figure to cover its lower part. The list prefab
 * goes to the controller, while the two feast panels are embedded directly.
 */
import { BRUSH_FONT, Label, Mask, Picture } from '@/engine';
import { GeneralPage } from '@/modules/general/com/GeneralPage';
import { FeastFigure } from '@/modules/general/feast/FeastFigure';
import { FeastGuest } from '@/modules/general/feast/FeastGuest';
import { GeneralFeastUI } from '@/modules/general/feast/GeneralFeastUI';
import { Wave } from '@/theme';
import listPanel from './com/GeneralListPanel';
import ordinaryFeast from './feast/ordinary_feast';
import seniorFeast from './feast/senior_feast';

/**
 * Height of the table, which spans -288 to -68. The mask ends at -284, so the lowest 4 units are
 * cut off and no gap shows.
 */
const TABLE = 220;

/**
 * The lanterns are anchored at their top, so they swing from there.
 */
export default (
  <GeneralPage name="GeneralFeastUI" picture="ui/scenes/feast/hall">
    <GeneralFeastUI _prefabGeneralList={listPanel} />
    <node name="lanterns" x={63} y={288}>
      {[-212, 212].map((x) => (
        <node size={[110, 190]} anchor={[0.5, 1]} x={x}>
          <Picture sizing="custom" path="ui/scenes/feast/lantern" />
          <Wave of="angle" />
        </node>
      ))}
    </node>
    <node name="feastNode">
      <node name="headNode1">
        <node name="iconSp" size={[1224, 568]}>
          <Mask />
          <FeastGuest />
          <FeastFigure height={498} x={63} y={280} />
          <node size={[1232, TABLE]} y={TABLE / 2 - 288}>
            <Picture sizing="custom" path="ui/scenes/feast/table" />
          </node>
        </node>
      </node>
      {[-342, 464].map((x) => (
        <node size={[220, 30]} x={x} y={272}>
          <Picture sizing="custom" path="ui/scenes/feast/cords" />
        </node>
      ))}
      {ordinaryFeast}
      {seniorFeast}
      <node name="name" anchor={[0, 0.5]} x={-454} y={226}>
        <Label
          fontFamily={BRUSH_FONT}
          fontSize={36}
          outlineWidth={5}
          outlineColor={0x1a0b07}
          maxWidth={98}
          shrink
        />
      </node>
    </node>
  </GeneralPage>
);
