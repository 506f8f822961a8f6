/*
 * Builds the audio panel of the settings dialog from two volume rows, music and sound effects,
 * each with a slider that reports to its own handler.
 */
import { Picture, type PrefabHandler, Slider } from '@/engine';
import { SettingAudioView } from '@/modules/role_attr/SettingAudioView';
import { ListRow, Part, Text } from '@/theme';

/**
 * Shared by the groove, the gold fill and the node that holds the slider, so that their ends line
 * up.
 */
const TRACK = [330, 14] as const;

interface VolumeProps {
  name: string;
  text: string;
  sign: string;
  y: number;
  slide: PrefabHandler;
}

/**
 * The gold fill is anchored at its left end and placed at -330 / 2 = -165, so a change of its
 * width moves the right end alone.
 */
function Volume({ name, text, sign, y, slide }: VolumeProps) {
  return (
    <ListRow name={name} size={[560, 104]} y={y}>
      <node size={[52, 52]} x={-236}>
        <Picture sizing="custom" path={`ui/sign/${sign}`} />
      </node>
      <Text name="title" text={text} size={22} align="left" x={-196} />
      <node name="line" size={TRACK} x={88}>
        <Part part="ui/kit/barWell" name="Background" size={TRACK} />
        <Part
          part="ui/kit/barFaces/gold"
          name="bg"
          size={TRACK}
          anchor={[0, 0.5]}
          x={-TRACK[0] / 2}
        />
        <Part part="ui/kit/sliderKnob" name="handle" />
        <Slider slide={slide} />
      </node>
    </ListRow>
  );
}

export default (
  <node name="setting_audio_ui" size={[588, 446]}>
    <SettingAudioView />
    <Volume name="music" text="#2254#" sign="琴" y={162} slide="onMusic" />
    <Volume name="sound_effect" text="#2255#" sign="鼓" y={46} slide="onSoundEffect" />
  </node>
);
