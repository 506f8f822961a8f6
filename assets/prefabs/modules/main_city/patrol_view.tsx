/*
 * Lays out the patrol dialog in two columns: the offender with the refresh controls on the left,
 * the reward, gold and choice of punishment on the right. PatrolUINew sits on the root and
 * receives the offender pictures; the buttons name its handlers as strings, so a renamed handler
 * must be changed here too. The punishment stamp lies over the offender and has its own animation.
 */
import { Animator, Button, ease, Picture, tween } from '@/engine';
import { PatrolUINew } from '@/modules/main_city/PatrolUINew';
import {
  ArrowButton,
  Chip,
  DialogFrame,
  Dim,
  GreenButton,
  Heading,
  ItemFrame,
  Note,
  Part,
  RedButton,
  Stamp,
  Text,
  Value,
  Well,
} from '@/theme';

/**
 * Turns each name into a picture path, so thief_walker gives images/General/thief_walker_large.
 * The picture node in the dialog has no path of its own.
 */
const OFFENDERS = ['thief_walker', 'robber_warrior', 'spy_general'].map(
  (name) => `images/General/${name}_large`,
);

/**
 * The columns are centred on x -278 and 152. The offender ends at -140 and the reward well starts
 * at -108, which leaves 32 between them. A pressScale of 1 keeps the offender at full size while
 * it is pressed.
 */
export default (
  <node name="patrol_ui_new" size="full">
    <PatrolUINew _offenderPictures={OFFENDERS} />
    <Dim />
    <DialogFrame name="container" size={[900, 580]} title="#50000#" onClose="disposeSelf">
      <node name="offender" size={[276, 372]} x={-278} y={34}>
        <node name="picture" size={[260, 356]}>
          <Picture sizing="custom" />
        </node>
        <Part part="ui/kit/toastBand" size={[260, 56]} y={-151} />
        <Text name="personName" size={26} outline={4} y={-150} />
        <Part part="ui/kit/pictureFrame" size="full" />
        <Button pressScale={1} />
      </node>
      <node name="punishment" x={-278} y={60} active={false}>
        <Animator
          defaultClip="punish"
          motions={{
            // The start values are set on every run, because the motion ends at scale 1.6 and
            // opacity 0 and would otherwise begin from there. The stamp shrinks from 3 to 1.6
            // while it appears, holds, then fades: 0.22 + 0.5 + 0.25 = 0.97 in all. The key must
            // match defaultClip.
            punish: (node) => {
              node.scale = 3;
              node.opacity = 0;
              return tween(node)
                .to(0.22, { scale: 1.6, opacity: 255 }, ease.sineIn)
                .delay(0.5)
                .to(0.25, { opacity: 0 });
            },
          }}
        />
        <Stamp text="惩处" />
      </node>
      <GreenButton
        name="refresh"
        text="#1038#"
        size={[150, 54]}
        x={-346}
        y={-204}
        click="onRefresh"
      />
      <node x={-258} y={-204}>
        <node size={[32, 32]} x={10}>
          <Picture sizing="custom" path="images/common/icon/res_1" />
        </node>
        <Value name="refreshPrice" align="left" x={34} />
      </node>
      <Note name="refreshTimes" x={-278} y={-248} />

      <Text text="#50001#" size={22} x={152} y={196} />
      <Well size={[520, 256]} x={152} y={34} />
      <Heading text="#50007#" width={480} x={152} y={138} />
      <node name="reward" x={152} y={62}>
        <ItemFrame name="cell" size={92} quality={4} x={-190} />
        <Text name="itemName" size={24} align="left" x={-126} y={26} />
        <Value name="itemLevel" size={18} align="right" x={230} y={26} />
        <Note name="itemEffect" size={20} align="left" x={-126} y={-12} />
      </node>
      <Chip size={[460, 44]} x={152} y={-44}>
        <Note text="#35#" size={20} align="left" x={-206} />
        <Value name="gold" align="right" x={206} />
      </Chip>

      <node name="choose" x={152} y={-136}>
        <Text name="option" text="#50005#" size={24} />
        <ArrowButton name="left" left x={-130} click="leftAction" />
        <ArrowButton name="right" x={130} click="rightAction" />
      </node>
      <RedButton name="punish" text="#50003#" size={[200, 60]} x={152} y={-204} click="onPunish" />
      <node x={152} y={-248}>
        <Note text="#50002#" align="right" x={6} />
        <Note name="punishTimes" align="left" x={16} />
      </node>
    </DialogFrame>
  </node>
);
