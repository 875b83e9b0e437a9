import { Answer } from '../exchange.ts'
import { defineService } from '../service.ts'
import { accounts } from '../store/accounts.ts'
import { providerSignIns } from '../store/providerSignIns.ts'
import { encryptPayload } from './signIn/encryptPayload.ts'

/** The back end of the site where people choose their Google or Microsoft account. */
export default defineService({
  base: '/services/account-site',
  routes: {
    'GET /:request'({ world, params }) {
      const request = providerSignIns(world).findRequest(params.request!)
      if (!request) return new Answer(404, {})
      return { provider: request.provider, accounts: accounts(world).teachers.filter(({ email }) => email).map(({ userName, email }) => ({ userName, email })) }
    },

    /** Leads back to the page that asked. `escapes` says how often the address escapes its payload: services differ. */
    'POST /:request'({ world, params, body: { email, escapes } }) {
      const request = providerSignIns(world).findRequest(params.request!)
      if (!request) return new Answer(404, {})
      const uuid = providerSignIns(world).confirm(request, email)
      const { content, offset } = encryptPayload(JSON.stringify({ uuid, email }))
      let escaped = content
      for (let time = 0; time < escapes; time++) escaped = encodeURIComponent(escaped)
      return { address: `${request.origin}/#/redirectPage/${request.provider}?uuid=${uuid}&offset=${offset}&content=${escaped}&type=${request.type}` }
    },
  },
})
