/*
 * Turns the service's word for the weather into an icon and a catalogue key, and that key into a
 * background picture. The label links both tables, so a key changed in one must change in the
 * other too. Four pictures serve six kinds: rain also stands behind thunder, and overcast behind
 * snow.
 */
import cloudy from './pictures/cloudy-duoyun-bg.svg'
import overcast from './pictures/cloudy-yintian-bg.svg'
import rain from './pictures/rain-bg.svg'
import sunny from './pictures/sunny-bg.svg'

interface WeatherKind {
  icon: string
  label: string
}

/**
 * Both the entry for 晴 and the fallback for unknown words.
 */
const clear: WeatherKind = { icon: 'weather-qing_tian', label: 'workbench.weather.sunny' }

const kinds: Record<string, WeatherKind> = {
  晴: clear,
  雷: { icon: 'weather-da_lei', label: 'workbench.weather.thunder' },
  云: { icon: 'weather-qing_duo_yun', label: 'workbench.weather.cloudy' },
  雨: { icon: 'weather-xia_yu', label: 'workbench.weather.rain' },
  雪: { icon: 'weather-xia_xue', label: 'workbench.weather.snow' },
  阴: { icon: 'weather-yin_tian', label: 'workbench.weather.overcast' },
}

/** Takes the service's word for the weather; one that it doesn't know counts as fair. */
export function weatherKindOf(word: string): WeatherKind {
  // Object.hasOwn keeps inherited names such as "toString" from passing for kinds; 雾 has no entry
  // and gives clear.
  return Object.hasOwn(kinds, word) ? kinds[word]! : clear
}

/** The picture behind the greeting, and whether it wants light words. */
export const weatherPictures: Record<string, { picture: string; isDark: boolean }> = {
  'workbench.weather.sunny': { picture: sunny, isDark: false },
  'workbench.weather.rain': { picture: rain, isDark: true },
  'workbench.weather.cloudy': { picture: cloudy, isDark: false },
  'workbench.weather.overcast': { picture: overcast, isDark: true },
  'workbench.weather.thunder': { picture: rain, isDark: false },
  'workbench.weather.snow': { picture: overcast, isDark: false },
}
