const service = `/services/account-site/${new URLSearchParams(location.search).get('request')}`
const find = (id) => document.getElementById(id)

async function choose(email) {
  const choice = { email, escapes: Number(find('escapes').value) }
  const response = await fetch(service, { method: 'POST', body: JSON.stringify(choice) })
  location.assign((await response.json()).address)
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

const { provider, accounts } = await (await fetch(service)).json()
find('provider').textContent = { google: 'Google', microsoft: 'Microsoft' }[provider]
find('accounts').append(...accounts.map(toItem))
