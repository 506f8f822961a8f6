/*
 * Lays out the nodes that StoryScene and StoryView look up by path, so a renamed or moved node has
 * to be changed there too. The hall and its guests sit in one scaled room behind a mask, which
 * keeps their mutual positions the same as on the full screen. Darkness, floor plate and rate lie
 * outside that room and are not scaled with it. The frame, the log and the sum are siblings of the
 * scene.
 */
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { onScreen } from '@/core/common/onScreen';
import { Mask, ScrollView, Sprite } from '@/engine';
import { ListArea, Part, Plate, ScrollArea, Title, Well } from '@/theme';
import { Pic } from '@/theme/Pic';
import { Hall } from '../Hall';
import { StoryScene } from './StoryScene';

/**
 * The darkness, the frame, the floor plate and the height of the log's well follow from this size.
 * The plate, for example, sits at x = 70 - 257 = -187 and y = 186 - 32 = 154.
 */
const VIEW = [514, 372] as const;
const VIEW_AT = { x: -250, y: 54 };
/**
 * The well behind the log is 16 wider than this, but takes its height from the window: 372 + 14 =
 * 386, the same as the picture frame.
 */
const LOG = [472, 356] as const;
const LOG_AT = { x: 270, y: VIEW_AT.y };
/** Scale of the hall relative to its own screen. */
const SCALE = 0.54;
/** The window ends where the figures do. */
const FOOT = -24;
/**
 * Shared by the merchants and the rival's figure, which are both anchored at their feet and stand
 * on the same spot.
 */
const FIGURE = [318, 416] as const;

/**
 * The negative x scale mirrors the picture. The name must be one of the guests that
 * StoryScene.meet can look up.
 */
const Merchant = ({ name, figure }: { name: string; figure: string }) => (
  <Pic
    name={name}
    path={`ui/scenes/figure/${figure}`}
    size={FIGURE}
    anchor={[0.5, 0]}
    scale={[-1, 1]}
    {...onScreen(930, 664)}
  />
);

/**
 * Parts of an automatic exploration's display: a window into the hall, the log beside it, and the
 * sum below.
 */
export const StoryPlace = () => (
  <>
    <node name="scene" size={VIEW} {...VIEW_AT}>
      <StoryScene />
      <Mask />
      <node name="room" size={[1280, 720]} scale={SCALE} x={12} y={FOOT}>
        <Hall />
        <node name="guests">
          <node name="guard" size={[290, 372]} {...onScreen(930, 394)}>
            <Sprite />
          </node>
          <node name="rival" scale={[-1, 1]} {...onScreen(930, 664)}>
            <GeneralFigure />
            <node name="figure" size={FIGURE} anchor={[0.5, 0]} opacity={0}>
              <Sprite sizing="custom" />
            </node>
          </node>
          <Merchant name="jade_merchant" figure="zuoci" />
          <Merchant name="gold_merchant" figure="mizhu" />
          <Pic
            name="chest"
            path="ui/scenes/ancient_city/chest/open"
            size={[268, 232]}
            {...onScreen(910, 500)}
          />
        </node>
      </node>
      <Part part="ui/kit/dim" name="dark" size={VIEW} />
      <Plate name="floor" size={[112, 36]} x={70 - VIEW[0] / 2} y={VIEW[1] / 2 - 32}>
        <Title name="label" size={26} y={1} />
      </Plate>
      <Title name="rate" size={84} x={132} y={92} />
    </node>
    <Part part="ui/kit/pictureFrame" size={[VIEW[0] + 14, VIEW[1] + 14]} {...VIEW_AT} />
    <Well size={[LOG[0] + 16, VIEW[1] + 14]} {...LOG_AT} />
    <ScrollArea name="scroll" size={LOG} spacing={6} {...LOG_AT} />
    <Well name="reward_bg" size={[1028, 84]} y={-186}>
      <ListArea name="list" horizontal layout="horizontal" spacing={8} size={[1004, 76]}>
        <ScrollView horizontal vertical={false} />
      </ListArea>
    </Well>
  </>
);
