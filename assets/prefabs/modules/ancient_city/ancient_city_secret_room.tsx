/*
 * Asks whether to repair or leave a secret room, under a clipped view of its door with a pulsing
 * light. The words are left empty for the component to fill, and the price of a repair starts at
 * 5.
 */
import { Mask } from '@/engine';
import { GoldPrice } from '@/modules/ancient_city/GoldPrice';
import { MeetSecretRoom } from '@/modules/ancient_city/MeetSecretRoom';
import { Dim, GoldButton, GreenButton, Part, Pulse, Rich } from '@/theme';
import { Pic } from '@/theme/Pic';
import frame from '../common_ui/common_first_ui_item';

/**
 * Common start of the paths for the hall and the door leaves.
 */
const PICTURES = 'ui/scenes/ancient_city/';
/**
 * The surrounding frame is 12 larger both ways, which leaves a rim of 6.
 */
const VIEW = [600, 210] as const;
/** The door in the middle of the hall's picture, as it is seen here. */
const DOOR = { x: 54, y: -8 };

/**
 * Shifting the hall by -54 and -52 brings its door to (0, -60), where the leaves hang. They are
 * pinned at x = -118 and 118 and squeezed to half width, so they reach inwards to -59 and 59 and
 * leave the doorway open between.
 */
export default (
  <node name="ancient_city_secret_room" size="full">
    <MeetSecretRoom _commonFirstUI={frame} />
    <Dim />
    <node name="bg" />
    <node name="mid_parent">
      <node name="view" size={VIEW} y={62}>
        <Mask />
        <Pic path={`${PICTURES}hall`} size={[1600, 900]} x={-DOOR.x} y={-DOOR.y - 60} />
        {[-1, 1].map((side) => (
          <Pic
            path={`${PICTURES}leaf`}
            size={[118, 288]}
            anchor={[0, 0.5]}
            scale={[-0.5 * side, 1]}
            angle={side * 2}
            x={side * 118}
            y={-60}
          />
        ))}
        <Pic path="ui/scenes/weight/burst" size={[300, 300]} y={-20}>
          <Pulse />
        </Pic>
      </node>
      <Part part="ui/kit/pictureFrame" size={[VIEW[0] + 12, VIEW[1] + 12]} y={62} />
      <Rich name="words" size={22} width={560} y={-82} />
    </node>
    <GreenButton name="leave" text="#ancientCity.take#" x={-120} y={-160} click="notRepair" />
    <GoldButton name="repair" text="#ancientCity.repair#" x={120} y={-160} click="repair">
      <GoldPrice text="5" x={50} y={34} />
    </GoldButton>
  </node>
);
