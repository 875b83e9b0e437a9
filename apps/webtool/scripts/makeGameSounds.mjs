// Makes all sounds of the matching games anew; it needs ffmpeg: `node apps/webtool/scripts/makeGameSounds.mjs`
import { spawnSync } from 'node:child_process'
import { mkdirSync } from 'node:fs'
import { join } from 'node:path'

const rate = 44_100
const beat = 0.65
const notes = { C4: 60, D4: 62, E4: 64, F4: 65, G4: 67, A4: 69, B4: 71 }
const frequency = (note) => 440 * 2 ** ((note - 69) / 12)

/** Strength of the overtones, and how fast each voice fades in a second. A flute holds its tone, to the end. */
const voices = {
  piano: { overtones: [1, 0.5, 0.28, 0.16, 0.08, 0.04], fading: 2.2 },
  flute: { overtones: [1, 0.32, 0.18, 0.05], fading: 0 },
  bell: { overtones: [1, 0.12, 0, 0.3, 0, 0, 0.08], fading: 4.5 },
  buzzer: { overtones: [1, 0.6, 0.45, 0.3, 0.2], fading: 3 },
  block: { overtones: [1, 0, 0.4], fading: 45 },
}

const tone = (voice, note, start, seconds, volume = 0.5) => ({ ...voices[voice], note, start, seconds, volume })
const melody = (voice, row, step, seconds) => row.map((note, index) => tone(voice, note, index * step, seconds))

/** A tone over the claps of four beats, by which the class hears how long it lasts. */
const length = (beats) => [
  tone('flute', notes.G4, 0, beats * beat - 0.03),
  ...[0, 1, 2, 3].map((index) => tone('block', index ? 88 : 93, index * beat, 0.12, 0.35)),
]

/** Calls the class to a level: a bell for each level that has been reached, higher and higher. */
const call = (base, level) => [
  tone('bell', base, 0, 0.9),
  ...[4, 7, 12, 16].slice(0, level).map((step, index) => tone('bell', base + step, 0.45 + index * 0.22, 1.1)),
]

const sounds = {
  'success.MP3': melody('bell', [84, 91], 0.09, 0.6),
  'error.MP3': melody('buzzer', [50, 46], 0.16, 0.3),
  'victory.MP3': [...melody('piano', [72, 76, 79], 0.14, 0.5), ...[72, 79, 84, 88].map((note) => tone('piano', note, 0.45, 1.3, 0.3))],
  'half_beat.MP3': length(0.5),
  ...Object.fromEntries([1, 2, 3, 4].flatMap((number) => [
    [`${number}beat.MP3`, length(number)],
    [`remind${number}.MP3`, call(72, number)],
    [`pitch/p_remind${number}.MP3`, call(77, number)],
  ])),
  ...Object.fromEntries(Object.entries(notes).map(([name, note]) => [`pitch/${name}.mp3`, [tone('piano', note, 0, 1.8, 0.7)]])),
}

function play(tones) {
  const samples = new Float32Array(Math.ceil((Math.max(...tones.map(({ start, seconds }) => start + seconds)) + 0.05) * rate))
  for (const { note, start, seconds, volume, overtones, fading } of tones) {
    const sum = overtones.reduce((total, strength) => total + strength, 0)
    const first = Math.round(start * rate)
    for (let index = 0; index < seconds * rate; index++) {
      const time = index / rate
      // Without a short rise and fall each tone would begin and end with a crack.
      const edge = Math.min(1, time / 0.008, (seconds - time) / 0.03)
      const wave = overtones.reduce((total, strength, overtone) =>
        total + strength * Math.exp(-fading * time * (1 + overtone * 0.4)) * Math.sin(2 * Math.PI * frequency(note) * (overtone + 1) * time), 0)
      samples[first + index] += (volume * edge * wave) / sum
    }
  }
  return samples.map((sample) => Math.tanh(sample * 1.6) * 0.9)
}

const folder = join(import.meta.dirname, '../public/audio')
mkdirSync(join(folder, 'pitch'), { recursive: true })
for (const [name, tones] of Object.entries(sounds)) {
  const format = ['-f', 'f32le', '-ar', rate, '-ac', 1, '-i', '-', '-b:a', '64k', '-map_metadata', -1, '-f', 'mp3', '-y']
  const { status, stderr } = spawnSync('ffmpeg', [...format.map(String), join(folder, name)], { input: Buffer.from(play(tones).buffer) })
  if (status !== 0) throw new Error(`${name}: ${stderr}`)
}
console.log(`${Object.keys(sounds).length} sounds`)
