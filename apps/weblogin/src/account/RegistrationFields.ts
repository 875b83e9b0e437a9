export type RegisterType = 'phone' | 'email'

export interface RegistrationFields {
  telephone: string
  email: string
  code: string
  password: string
  passwordAgain: string
  isAgreeAgreement: boolean
  /** Region of the phone number. */
  phonePrefix: string
  /** Region of an account with an e-mail address. */
  country: string
}

export function emptyRegistration(): RegistrationFields {
  return { telephone: '', email: '', code: '', password: '', passwordAgain: '', isAgreeAgreement: false, phonePrefix: 'CN', country: 'CN' }
}
