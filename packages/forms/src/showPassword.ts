/** The name of the eye beside a password, by the page's language. */
const names: Record<string, string> = {
  ar: 'إظهار كلمة المرور',
  bn: 'পাসওয়ার্ড দেখান',
  cs: 'Zobrazit heslo',
  da: 'Vis adgangskode',
  de: 'Passwort anzeigen',
  el: 'Εμφάνιση κωδικού πρόσβασης',
  en: 'Show password',
  es: 'Mostrar contraseña',
  fa: 'نمایش رمز عبور',
  fr: 'Afficher le mot de passe',
  he: 'הצגת הסיסמה',
  hi: 'पासवर्ड दिखाएँ',
  hr: 'Prikaži lozinku',
  hu: 'Jelszó megjelenítése',
  id: 'Tampilkan kata sandi',
  it: 'Mostra password',
  ja: 'パスワードを表示',
  kk: 'Құпиясөзді көрсету',
  ko: '비밀번호 표시',
  ms: 'Tunjukkan kata laluan',
  nl: 'Wachtwoord tonen',
  pl: 'Pokaż hasło',
  pt: 'Mostrar palavra-passe',
  ro: 'Afișează parola',
  ru: 'Показать пароль',
  sk: 'Zobraziť heslo',
  sq: 'Shfaq fjalëkalimin',
  th: 'แสดงรหัสผ่าน',
  tr: 'Şifreyi göster',
  uk: 'Показати пароль',
  vi: 'Hiện mật khẩu',
  zh: '显示密码',
}

/**
 * Reads the language at each call, so the text follows a page that changes its `lang`.
 */
export function showPasswordText(): string {
  const { lang } = document.documentElement
  // Cutting at the hyphen would leave "zh" and the simplified text, so these two are matched
  // first.
  if (/^zh-(TW|HK)/i.test(lang)) return '顯示密碼'
  // "pt-BR" is looked up as "pt"; an empty or unlisted language gets the English text.
  return names[lang.split('-')[0]!] ?? names.en!
}
