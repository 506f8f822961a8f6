import { CommonFirstUIItem } from '@/core/common/CommonFirstUIItem';
import { onScreen } from '@/core/common/onScreen';
import { Align, BRUSH_FONT, Mask, RichText, Sprite } from '@/engine';
import { PLACES } from '@/modules/crossbattle/portraitOrder';
import { TeamFigure } from '@/modules/crossbattle/TeamFigure';
import { TeamPortrait } from '@/modules/crossbattle/TeamPortrait';
import { CloseButton, Part } from '@/theme';
import { Pic } from '@/theme/Pic';

/** A window so high that its plaque has to lie inside. */
const PLAQUE = 28;
const PAINTING = { size: [1156, 350], ...onScreen(640, 230) } as const;
/** Sizes of the members from the middle outwards: the outer ones stand further back. */
const SCALES = [1, 0.92, 0.92, 0.84, 0.84];
/** Those at the left look to the middle as well. */
const isLeft = (x: number) => x < PLACES[0];

export default (
  <node name="lobby_frame">
    <CommonFirstUIItem />
    <node name="bg">
      <Part part="ui/kit/panel" name="board" size="full">
        <Align top={PLAQUE} left={0} right={0} bottom={0} />
      </Part>
      <node name="mid_parent">
        <node name="portrait" {...PAINTING}>
          <TeamPortrait _figures={PLACES.map((_, place) => `figure_${place}`)} />
          <Mask />
          <Pic path="ui/scenes/raid/camp" size={[1162, 352]} />
          {PLACES.map((x, place) => (
            <node
              name={`figure_${place}`}
              scale={[isLeft(x) ? -SCALES[place] : SCALES[place], SCALES[place]]}
              x={x - 640}
              y={-216}
              z={PLACES.length - place}
            >
              <TeamFigure />
              <node name="figure" size={[344, 450]} anchor={[0.5, 0]} opacity={0}>
                <Sprite sizing="custom" />
              </node>
            </node>
          ))}
        </node>
        <Part part="ui/kit/pictureFrame" name="frame" size={[1172, 364]} {...onScreen(640, 229)} />
      </node>
      <node name="bottom_parent" />
      <node name="title_parent" size={[0, 56]}>
        <Align top={0} />
        <Part part="ui/kit/titlePlaque" name="plaque" size={[266, 56]} />
        <node name="title" color={0xf6d78d} y={1}>
          <RichText fontFamily={BRUSH_FONT} fontSize={34} />
        </node>
      </node>
      <CloseButton name="close_btn" click="onCloseClick">
        <Align right={-12} top={12} />
      </CloseButton>
    </node>
  </node>
);
