/**
 * Runs the page where somebody picks an account for one sign-in request. The `request` parameter
 * of the page's address names the service address: a GET fills the page, and a POST of the choice
 * answers with the address to go on to. `start` sets `isForDrive`, by which `choose` either
 * answers at once or first asks about the drive.
 */
const service = `/services/account-site/${new URLSearchParams(location.search).get('request')}`
const find = (id) => document.getElementById(id)
let isForDrive = false

async function leadBack(choice) {
  const response = await fetch(service, { method: 'POST', body: JSON.stringify(choice) })
  location.assign((await response.json()).address)
}

/** A drive asks once more: its owner may refuse. */
function choose(email) {
  if (!isForDrive) return leadBack({ email, escapes: Number(find('escapes').value) })
  // A refusal sends `isDriveAllowed` as false even when the box is ticked, because `isAllowed` is
  // tested first.
  const answer = (isAllowed) => leadBack({ email, isAllowed, isDriveAllowed: isAllowed && find('isDriveAllowed').checked })
  find('question').textContent = `The teaching platform asks for the drive of ${email}.`
  find('accounts').hidden = find('other').hidden = true
  find('permission').hidden = false
  find('refuse').addEventListener('click', () => answer(false))
  find('permission').addEventListener('submit', (event) => {
    event.preventDefault()
    void answer(true)
  })
}

function toItem({ userName, email }) {
  const button = document.createElement('button')
  button.append(userName, Object.assign(document.createElement('small'), { textContent: email }))
  button.addEventListener('click', () => choose(email))
  const item = document.createElement('li')
  item.append(button)
  return item
}

find('other').addEventListener('submit', (event) => {
  event.preventDefault()
  void choose(find('email').value)
})

async function start() {
  const { accounts, provider, ...request } = await (await fetch(service)).json()
  isForDrive = request.isForDrive
  find('provider').textContent = { google: 'Google', microsoft: 'Microsoft', baidu: 'Baidu' }[provider]
  find('payload').hidden = isForDrive
  // The drive part depends on the provider alone, not on `isForDrive`.
  find('drive').hidden = provider !== 'google'
  find('accounts').append(...accounts.map(toItem))
}

void start()
