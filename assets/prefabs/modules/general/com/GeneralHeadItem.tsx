import { Button, Sprite } from '@/engine';
import { GeneralHeadItem } from '@/modules/general/com/GeneralHeadItem';
import { CellSelection, Part, RedDot, Seal, Text } from '@/theme';

const SIZE = 96;
const CORNER = 31;

export default (
  <node name="GeneralHeadItem" size={[SIZE, SIZE]}>
    <GeneralHeadItem />
    <Button click="headClickEvent" pressScale={1} />
    <Part part="ui/kit/cells/1" name="spQuality" size={[SIZE, SIZE]} />
    <node name="spIcon" size={[84, 84]}>
      <Sprite sizing="custom" />
    </node>
    <Part part="ui/kit/shade" name="namebg" size={[88, 44]} y={-22} scale={[1, -1]} />
    <Text name="lbName" size={19} width={90} shrink outline={4} y={-33} />
    <CellSelection name="spSelected" size={SIZE} active={false} />
    <node name="spEquipStatus" size={[26, 26]} x={-CORNER} y={CORNER} active={false}>
      <Sprite sizing="custom" />
    </node>
    <Seal name="formationSp" text="阵" size={[22, 22]} x={CORNER} y={CORNER} active={false} />
    <Seal name="spExpire" text="训" size={[22, 22]} x={CORNER} y={CORNER} active={false} />
    <Seal name="mirrorSp" text="影" size={[22, 22]} x={CORNER} y={6} active={false} />
    <RedDot name="redPoint" x={44} y={44} active={false} />
    <RedDot name="swornPoint" x={44} y={44} active={false} />
  </node>
);
