const { readFileSync, writeFileSync } = require('node:fs');
const { dirname, join } = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

const builder = '.setAudioAttributes(AudioAttributes.DEFAULT, false)';
const request = '.setHandleAudioBecomingNoisy(true)';

/**
 * Lets a narration pause when the headphones are unplugged, where it would go on aloud: expo-audio 57.0.5 doesn't ask
 * its player for that. `package.json` has this one package built from its source. A version that asks by itself needs
 * neither.
 */
module.exports = (config) =>
  withDangerousMod(config, [
    'android',
    (project) => {
      const expoAudio = dirname(require.resolve('expo-audio/package.json'));
      const file = join(expoAudio, 'android/src/main/java/expo/modules/audio/AudioPlayer.kt');
      const source = readFileSync(file, 'utf8');
      if (source.includes(request.slice(0, -'true)'.length))) return project;
      if (!source.includes(builder)) throw new Error(`scripts/phoneSound.js no longer fits ${file}`);
      writeFileSync(file, source.replace(builder, `${builder}\n    ${request}`));
      return project;
    },
  ]);
