import { Answer, type Exchange } from '../../exchange.ts'
import type { Handler } from '../../service.ts'
import { type NetDrive, type NetDriveKind, netDriveKinds, netDrives } from '../../store/netDrives.ts'

type DriveHandler = (exchange: Exchange, drive: NetDrive) => unknown

/** Hands over the drive whose token comes with the request: as a header, or in the address. */
export function withDriveToken(kind: NetDriveKind, handler: DriveHandler): Handler {
  return (exchange) => {
    const { world, headers, query } = exchange
    const drive = netDrives(world).findByToken(kind, headers.authorization ?? query.get('access_token'))
    if (drive) return handler(exchange, drive)
    const message = 'The access token is missing or has expired'
    return new Answer(401, kind === netDriveKinds.baidu ? { errno: 111, errmsg: message } : { error: { code: 401, message } })
  }
}
