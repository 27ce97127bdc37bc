import { Asset } from 'expo-asset';
import { noteOnDevice } from '../deviceLog';
import type { LoadEffect } from './effectPlayer.types';
import { audioContext, loadSound } from './webAudio';

export const loadEffect: LoadEffect = async (source) => {
  const audio = audioContext();
  const { uri, name } = Asset.fromModule(source);
  const buffer = await loadSound(uri);
  let node: AudioBufferSourceNode | undefined;

  function stop() {
    if (!node) return;
    node.onended = null;
    node.stop();
    node = undefined;
    noteOnDevice('soundStopped', name);
  }

  return {
    play({ volume, rate, loop }, onEnd) {
      stop();
      const gain = audio.createGain();
      gain.gain.value = volume;
      node = audio.createBufferSource();
      node.buffer = buffer;
      node.loop = loop;
      node.playbackRate.value = rate;
      node.connect(gain).connect(audio.destination);
      node.onended = () => {
        node = undefined;
        onEnd(true);
      };
      node.start();
      noteOnDevice('sound', name);
    },
    stop,
    release: stop,
  };
};
