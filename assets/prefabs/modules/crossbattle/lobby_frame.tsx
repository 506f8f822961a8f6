/*
 * Builds the lobby's frame: a mountain scene with seats around a fire, a title plaque and a close
 * button. CreateTeamView takes it as its common frame. TeamPortrait reaches each seat by path, so
 * the nodes and both path lists are built from SEATS. The board begins 28 below the top, half the
 * plaque's height of 56, so the plaque straddles its edge.
 */
import { CommonFirstUIItem } from '@/core/common/CommonFirstUIItem';
import { onScreen } from '@/core/common/onScreen';
import { Align, BRUSH_FONT, Mask, RichText, Sprite } from '@/engine';
import { SEATS } from '@/modules/crossbattle/seats';
import { TeamFigure } from '@/modules/crossbattle/TeamFigure';
import { TeamPortrait } from '@/modules/crossbattle/TeamPortrait';
import { CloseButton, Part, Plate, Text } from '@/theme';
import { Pic } from '@/theme/Pic';

/** A window so high that its plaque has to lie inside. */
const PLAQUE = 28;
/**
 * Ends with a slash, so scene picture names follow directly.
 */
const SCENE = 'ui/scenes/raid_hall/';
/** Whether a seat is on the right, where figures are mirrored. */
const isRight = (x: number) => x > SEATS[0][0];

/** Seat with its member, or with a bowl while it is free. */
const Seat = ({ place }: { place: number }) => {
  // The seat's screen position; x also decides the mirroring. Seat 0 is itself the dividing line
  // and is never mirrored.
  const [x, y] = SEATS[place];
  // Order matters: the mat lies under the member, the table in front of him and the free plate on
  // top. The flip is on the member node alone, so the plate's text stays readable. The figure's
  // foot is at -138, while the mask ends at -131, so its lowest 7 are cut off. It starts with
  // opacity 0 and stays unseen until that is raised.
  return (
    <node name={`seat_${place}`} {...onScreen(x, y)}>
      <Pic path={`${SCENE}mat`} size={[160, 40]} y={-14} />
      <node name="view" size={[216, 262]} y={91}>
        <Mask />
        <node name="member" scale={[isRight(x) ? -1 : 1, 1]}>
          <TeamFigure />
          <node name="figure" size={[190, 248]} anchor={[0.5, 0]} x={11} y={-138} opacity={0}>
            <Sprite sizing="custom" />
          </node>
        </node>
      </node>
      <Pic path={`${SCENE}table`} size={[160, 110]} y={29} />
      <Plate name="free" size={[104, 30]} y={-26}>
        <Text text="#crossBattle.free#" size={19} />
      </Plate>
    </node>
  );
};

/** A pig turns over the leader's fire, below the mountain of the enemy. */
export default (
  <node name="lobby_frame">
    <CommonFirstUIItem />
    <node name="bg">
      <Part part="ui/kit/panelPlain" name="board" size="full">
        <Align top={PLAQUE} left={0} right={0} bottom={0} />
      </Part>
      <node name="mid_parent">
        <Pic path={`${SCENE}mountain`} size={[1156, 638]} {...onScreen(640, 374)} />
        <node name="portrait">
          <TeamPortrait
            _figures={SEATS.map((_, place) => `seat_${place}/view/member`)}
            _free={SEATS.map((_, place) => `seat_${place}/free`)}
          />
          {SEATS.map((_, place) => (
            <Seat place={place} />
          ))}
        </node>
        <Pic path={`${SCENE}fire`} size={[289, 162]} {...onScreen(467, 630)} />
        <Part part="ui/kit/pictureFrame" name="frame" size={[1172, 654]} {...onScreen(640, 374)} />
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
