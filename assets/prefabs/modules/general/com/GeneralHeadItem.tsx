/*
 * A general's head as used in several lists: a tappable picture with small marks at its corners.
 * The marks all start hidden, so a plain head needs no clearing.
 */
import { Button, Sprite } from '@/engine';
import { GeneralHeadItem } from '@/modules/general/com/GeneralHeadItem';
import { HEAD_CORNER, HEAD_SIZE, HeadPicture } from '@/modules/general/com/HeadPicture';
import { RedDot, Seal } from '@/theme';

/**
 * formationSp and spExpire share the upper right corner, and redPoint and swornPoint share one
 * spot too. Within each pair the later node covers the earlier if both are on.
 */
export default (
  <node name="GeneralHeadItem" size={[HEAD_SIZE, HEAD_SIZE]}>
    <GeneralHeadItem />
    <Button click="headClickEvent" pressScale={1} />
    <HeadPicture />
    <node name="spEquipStatus" size={[26, 26]} x={-HEAD_CORNER} y={HEAD_CORNER} active={false}>
      <Sprite sizing="custom" />
    </node>
    <Seal
      name="formationSp"
      text="阵"
      size={[22, 22]}
      x={HEAD_CORNER}
      y={HEAD_CORNER}
      active={false}
    />
    <Seal
      name="spExpire"
      text="训"
      size={[22, 22]}
      x={HEAD_CORNER}
      y={HEAD_CORNER}
      active={false}
    />
    <Seal name="mirrorSp" text="影" size={[22, 22]} x={HEAD_CORNER} y={6} active={false} />
    <RedDot name="redPoint" x={44} y={44} active={false} />
    <RedDot name="swornPoint" x={44} y={44} active={false} />
  </node>
);
