import { useCodeCountdown } from '@teaching/countdown'
import { useChecks } from '@teaching/forms'
import { reactive } from 'vue'
import { checkNewPassword, checkPhone, checkRepetition } from '../formRules'

/** Fields of the forms that set a password after a code by text message has come. */
export function useNewPasswordForm() {
  const form = reactive({ telephone: '', code: '', password: '', passwordAgain: '' })
  const countdown = useCodeCountdown()
  const { errors, check, reset } = useChecks({
    telephone: () => checkPhone(form.telephone, '请输入手机号', '手机号码不正确'),
    code: () => (form.code ? '' : '验证码不能为空'),
    password: () => checkNewPassword(form.password, form.passwordAgain),
    passwordAgain: () => checkRepetition(form.password, form.passwordAgain),
  })
  return {
    form,
    errors,
    countdown,
    check,
    resetForm() {
      Object.assign(form, { telephone: '', code: '', password: '', passwordAgain: '' })
      reset()
      countdown.stop()
    },
  }
}
