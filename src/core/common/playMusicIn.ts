import type { Component } from '@/engine';
import { AudioMgr } from '../manager/AudioMgr';

/** The music of the open places, the newest last, and what was heard before the first of them. */
const places: { readonly music: string }[] = [];
let outside = '';

/** Plays a place's own music while it is open; afterwards the former music continues. */
export function playMusicIn(place: Component, music: string): void {
  const entry = { music };
  if (places.length === 0) {
    outside = AudioMgr.instance.bgm;
  }
  places.push(entry);
  playPresent();
  place.atEnd(() => {
    places.splice(places.indexOf(entry), 1);
    playPresent();
  });
}

function playPresent(): void {
  const music = places.at(-1)?.music ?? outside;
  if (music) {
    AudioMgr.instance.playBgm(music);
  } else {
    AudioMgr.instance.stopBgm();
  }
}
