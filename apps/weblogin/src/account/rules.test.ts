import { expect, it } from 'vitest'
import { checkAccount } from './accountRule'
import { checkNewPassword, checkRepetition } from './passwords'
import { checkNewEmail, checkNewPhone } from './registrationRule'

it.each([
  ['10000000000', ''], ['20000000000', 'Error'], ['1380000000', 'Error'], ['+8613800000001', 'Error'],
  ['A.b-c@School.Example.org', ''], ['a@school.o', 'Error'], ['', 'auth.login.enterPhoneOrEmail'],
])('signs in as "%s": %s', (account, wrong) => {
  expect(checkAccount(account)).toBe(wrong.replace(/^Error$/, 'auth.login.enterPhoneOrEmailError'))
})

it('registers fewer phone numbers and more e-mail addresses than it signs in', () => {
  expect(['13800000001', '12800000001', ''].map(checkNewPhone)).toEqual(['', 'auth.register.phoneValid', 'auth.register.enterPhone'])
  expect(['a@school.o', 'a b@school.org', 'a@school'].map(checkNewEmail)).toEqual(['', 'auth.register.emailValid', 'auth.register.emailValid'])
})

it.each([
  ['Chalk-27', '', ''], ['Chalk 27', '', ''], ['chalk-27', '', 'passwordValid'], ['Chalk027', '', 'passwordValid'],
  ['Chal-27', '', 'passwordValid'], ['Chalk-27', 'Chalk-28', 'passwordAgainError'], ['', 'Chalk-28', 'enterPassword'],
])('takes "%s" with "%s" as a new password: %s', (password, repetition, wrong) => {
  expect(checkNewPassword(password, repetition)).toBe(wrong && `auth.resetPw.${wrong}`)
})

it('wants the new password twice', () => {
  expect(['', 'Chalk-28', 'Chalk-27'].map((repetition) => checkRepetition('Chalk-27', repetition)))
    .toEqual(['auth.resetPw.enterPassword', 'auth.resetPw.passwordAgainError', ''])
})
