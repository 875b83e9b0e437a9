import { type AxiosResponse, create } from 'axios'
import { settings } from '../../shell/settings'

interface WeatherReply {
  data?: { real: { weather: { info: string; temperature?: number } } }
}

/** The weather service is none of ours: it gets neither tokens nor the school. */
const weatherClient = create({ baseURL: `${settings.weatherOrigin}/api`, timeout: settings.requestTimeoutMs })

/** Names the weather station nearest to whoever asks. */
export function getWeatherPosition(): Promise<AxiosResponse<{ code: string }>> {
  return weatherClient.get('/weatherApi/rest/position')
}

export async function getWeather(): Promise<AxiosResponse<WeatherReply>> {
  if (!settings.weatherOrigin) throw new Error('The build names no weather service')
  const { data: { code } } = await getWeatherPosition()
  return weatherClient.get('/weatherApi/rest/weather', { params: { stationid: code, _: Date.now() } })
}
