/*
 * Plays the framed site's side of an encrypted message exchange. The page has /write encrypt what
 * it wants to send and /read decrypt what it has received. A login_auth message also carries an
 * authorization, which is checked against the accounts before the page gets its offers.
 */
import { decryptCfb, encryptCfb } from '@teaching/ciphers'
import { appSettings } from '../appSettings.ts'
import type { Exchange } from '../exchange.ts'
import { defineService } from '../service.ts'
import { accounts } from '../store/accounts.ts'

/**
 * Read once at load; both directions use this same key.
 */
const { VITE_RESOURCE_SITE_KEY: key = '' } = appSettings('webmine')

const offers = [
  { name: '分数的初步认识', about: '三年级数学 · 课件', cover: '/services/pictures/pages/page-1.svg' },
  { name: '动手折一折', about: '三年级数学 · 微课', cover: '/services/pictures/pages/page-2.svg' },
  { name: '比一比，谁大', about: '三年级数学 · 随堂练', cover: '/services/pictures/pages/page-3.svg' },
  { name: '课堂小结', about: '三年级数学 · 教案', cover: '/services/pictures/pages/page-4.svg' },
]

/** The platform's resource site, as the teacher space frames it. Its page writes and reads messages here. */
export default defineService({
  base: '/services/resource-site',
  routes: {
    'POST /write': ({ body }) => ({
      text: encryptCfb(JSON.stringify({ source: body.container, code: 'success', data: { command: body.command, data: {} } }), key),
    }),

    'POST /read'(exchange) {
      // A message from another origin, or without success, is answered with an empty object, so
      // the page gets no command to act on.
      const { source, code, data } = JSON.parse(decryptCfb(exchange.body.text, key))
      if (source !== exchange.origin || code !== 'success') return {}
      return { command: data.command, ...(data.command === 'login_auth' && { page: signIn(exchange, data.data) }) }
    },
  },
})

interface SignIn {
  userType: number
  telephone: string
  resourceAuthInfo: { access_token?: string; user_id?: number }
}

/** Lets in whom the authorization names, if it is good and all the rest agrees with it. */
function signIn({ world }: Exchange, { userType, telephone, resourceAuthInfo }: SignIn) {
  // The state is checked first, since the teacher is read only from a valid result. A token alone
  // isn't enough: user type, telephone and user id must fit the same teacher, or the list stays
  // empty and no name is given.
  const checked = accounts(world).check(resourceAuthInfo.access_token, 'access')
  const isKnown = checked.state === 'valid' && userType === 1 && checked.teacher.telephone === telephone && checked.teacher.userId === resourceAuthInfo.user_id
  return isKnown ? { teacher: checked.teacher.userName, resources: offers } : { resources: [] }
}
