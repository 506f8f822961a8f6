/*
 * Shows the two volumes on sliders and applies each movement at once. A change goes to `AudioMgr`
 * for the sound, to the storage as text, and to the coloured bar.
 */
import { UIView } from '@/core/common/UIView';
import { VolumeTypeEnum } from '@/core/enum/VolumeTypeEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { ref, Slider, storage } from '@/engine';

/** Volumes of music and sound effects. */
export class SettingAudioView extends UIView {
  private _music = ref(Slider, 'music/line');
  private _soundEffect = ref(Slider, 'sound_effect/line');

  override onLoad(): void {
    super.onLoad();
    // The sliders start from the volumes in use, not from the stored texts.
    const { bgmVolume, sfxVolume } = AudioMgr.instance;
    show(this._music, bgmVolume);
    show(this._soundEffect, sfxVolume);
  }

  onMusic({ progress }: Slider): void {
    AudioMgr.instance.bgmVolume = progress;
    storage.setItem(VolumeTypeEnum.BG, String(progress));
    fill(this._music);
  }

  onSoundEffect({ progress }: Slider): void {
    AudioMgr.instance.sfxVolume = progress;
    storage.setItem(VolumeTypeEnum.EFFECT, String(progress));
    fill(this._soundEffect);
  }
}

function show(slider: Slider, volume: number): void {
  slider.progress = volume;
  // The bar is a separate node, so it has to be sized after the knob is set.
  fill(slider);
}

/** Fills the track up to the knob. */
function fill({ node, progress }: Slider): void {
  const track = node.find('Background');
  const bar = node.find('bg');
  if (track && bar) {
    // A track 200 wide at progress 0.25 gives a bar 50 wide. If either node is missing, nothing is
    // resized.
    bar.width = track.width * progress;
  }
}
