/*
 * Builds the notice about a wanted spy, with the head, the country's seal and four lines of text
 * on paper. It is the prefab that search_spy_view passes to its component, and its Toggle makes it
 * selectable there. The stamp and the selection frame start hidden.
 */
import { BRUSH_FONT, Label, Toggle } from '@/engine';
import { SpyInfoItem } from '@/modules/new_world/map/SpyInfoItem';
import { HeadFrame, KitSprite, ON_PAPER, Part, Seal, Stamp, Text } from '@/theme';

/**
 * Shared by the four lines. A width of 158 on paper 176 wide leaves 9 at each side, and longer
 * text shrinks to fit.
 */
const LINE = { ...ON_PAPER, width: 158, shrink: true } as const;

/** Notice about a spy, on the board of the city. */
export default (
  <node name="spy_info_item" size={[176, 276]}>
    <KitSprite part="ui/kit/paper" />
    <Toggle />
    <SpyInfoItem />
    <node color={0x8d2419} y={112}>
      <Label fontFamily={BRUSH_FONT} fontSize={30} text="缉拿细作" />
    </node>
    <HeadFrame name="head" size={92} y={44} />
    <Seal name="country" size={[30, 30]} x={52} y={80} />
    <Text name="name" size={22} y={-18} {...LINE} />
    <Text name="server" size={19} y={-46} {...LINE} />
    <Text name="power" size={19} y={-73} {...LINE} />
    <Text name="finder" size={19} y={-100} {...LINE} />
    <Stamp name="caught" text="已拿下" size={[104, 46]} x={6} y={44} active={false} />
    <Part part="ui/kit/cellSelected" name="checkmark" size={[188, 288]} active={false} />
  </node>
);
