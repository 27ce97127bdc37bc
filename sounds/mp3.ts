import { createMp3Encoder } from 'wasm-media-encoders';
import { sampleRate } from './mix';

const bitrate = 96;
const samplesPerFrame = 1152;
/** Silence that the encoder puts before the sound. */
const encoderDelay = 576;
/** The side information of a frame with one channel lies between its header and its content. */
const contentAt = 4 + 17;

/**
 * A first frame that says how many samples at both ends are not part of the sound.
 * Players leave them out, so that a loop has no gap.
 */
function infoFrame(audio: Uint8Array, samples: number): Buffer {
  const length = Math.floor((samplesPerFrame / 8) * ((bitrate * 1000) / sampleRate));
  const frames = Math.round(audio.length / ((samplesPerFrame / 8) * ((bitrate * 1000) / sampleRate)));
  const padding = frames * samplesPerFrame - encoderDelay - samples;
  const frame = Buffer.alloc(length);
  frame.set(audio.subarray(0, 4));
  // Without the bit that makes a frame one byte longer.
  frame[2] = (frame[2] ?? 0) & ~2;
  let at = contentAt + frame.write('Info', contentAt, 'latin1');
  at = frame.writeUInt32BE(0b0011, at);
  at = frame.writeUInt32BE(frames, at);
  at = frame.writeUInt32BE(audio.length + length, at);
  frame.write('LAME3.100', at, 'latin1');
  frame.writeUIntBE((encoderDelay << 12) | padding, at + 21, 3);
  return frame;
}

const starting = createMp3Encoder();

export async function encodeMp3(samples: Float32Array): Promise<Buffer> {
  const encoder = await starting;
  encoder.configure({ sampleRate, channels: 1, bitrate });
  // The encoder reuses its memory, so each part is copied before the next call.
  const parts = [Buffer.from(encoder.encode([samples])), Buffer.from(encoder.finalize())];
  const audio = Buffer.concat(parts);
  return Buffer.concat([infoFrame(audio, samples.length), audio]);
}
